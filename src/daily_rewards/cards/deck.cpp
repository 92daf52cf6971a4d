// The button for the deck, where cards wait that were not turned.
#include "assets/loaders.h"
#include "core/dialogs.h"
#include "daily_rewards/cards/present.h"
#include "daily_rewards/gift/button_row.h"
#include "engine/graphics/draw.h"

namespace {
struct obj_daily_rewards_v2_deck : Object<obj_daily_rewards_v2_deck, obj_reward_button> {
    void open() override { open_present(PresentFrom::deck, after_cards); }
    bool is_active() const override {
        const int cards = deck_count();
        rews_cnt_.text = std::to_string(cards);
        return cards > 0;
    }

    void create() override {
        Base::create();
        set_picture(load_sprite("ui/icon_daily/icon_btn_card.png"));
        elements.push_back({load_sprite("ui/icon_daily/icon_time.png"), below});
    }
    void draw() const override {
        Base::draw();
        rews_cnt_.draw({x + below.x * xscale, y + below.y * yscale, xscale, yscale}, alpha);
    }

  private:
    static constexpr Point below{0, 96};
    mutable Caption rews_cnt_{"", 56, global::buttons_text_color}; // updated whenever the cards are counted
};
}
