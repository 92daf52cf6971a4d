// What a card brings, for one animal after another. Keys for developers: Space for the next one, Alt for the same one
// again, 1 to 4 for the part that flies in.
#include "core/animals.h"
#include "core/developer.h"
#include "daily_rewards/cards/reveal.h"
#include "older/older_room.h"

namespace {
struct obj_older_reveals : Object<obj_older_reveals> {
    void create() override { show(); }
    void step() override {
        if (!shown_) next();
    }
    void key(input::Key pressed) override {
        const char sign = developer_key(pressed);
        if (sign == ' ') return next();
        if (sign >= '1' && sign <= '4') part_ = sign - '1';
        if ((sign >= '1' && sign <= '4') || (is_developer() && pressed == input::Key::alt)) show();
    }

  private:
    void next() {
        animal_ = (animal_ + 1) % int(get_all_stc().size());
        part_ = random_int(0, 3);
        show();
    }
    void show() {
        if (shown_) destroy(*shown_);
        shown_ = ::create<obj_daily_rewards_visual_puzzle>(x, y, depth);
        shown_->init({"animal_parts_" + std::string(get_all_stc()[animal_].name), part_});
    }
    Ref<obj_daily_rewards_visual_puzzle> shown_;
    int animal_ = 0, part_ = 0;
};

const GameRoom rm_older_reveals{"rm_older_reveals", older_facts(), [] {
                                    set_older_scene("games/daily_rewards/pig_gifter/pig_gifter_bg.png");
                                    create<obj_older_reveals>(room_width / 2, room_height / 2, -100);
                                }};
}
