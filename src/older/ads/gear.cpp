// A gear that leads to another game's page in the store.
#include "assets/loaders.h"
#include "core/buttons.h"
#include "core/platform.h"
#include "older/older_room.h"
#include "services/parents/gate.h"

namespace {
// Shows one enlarged gear in the middle of its own room and hands the opening of its link to
// leave_the_game().
struct obj_spromo_btn : Object<obj_spromo_btn, obj_btn> {
    std::string url = "https://example.com/";

    void create() override { set_picture(load_sprite("sprites/spr_promo_gear.png")); }
    void act() override {
        // The link is opened in the callback, which reads url from the button, so the button has
        // to exist until then.
        leave_the_game(*this, [this] { platform<StoreService>().open_link(url); });
    }
};

const GameRoom rm_older_promotion{"rm_older_promotion", older_facts(), [] {
                                      set_older_scene();
                                      auto& gear = create<obj_spromo_btn>(room_width / 2, room_height / 2, -200);
                                      gear.xscale = gear.yscale = 2.5;
                                  }};
}
