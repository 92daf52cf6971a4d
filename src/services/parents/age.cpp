// The advertising service may have to know the grown-up's age before it shows anything. The game asks once per run,
// passes the answer on and saves it nowhere.
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/at_start.h"
#include "core/build_rules.h"
#include "core/events.h"
#include "core/platform.h"
#include "core/record.h"
#include "core/rooms.h"
#include "core/service.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/sound/sound.h"
#include "framework/screen_frame.h"
#include "menus/menu_screen.h"
#include "services/parents/age_list.h"
#include "services/parents/gate.h"

namespace {
constexpr int of_age = 14; // from then on reports say "adult"

struct ConsentInfo {
    bool init = false; // the answer was reported
    void fields(auto& f) { f("init", init); }
};

struct obj_age_input_controller : Object<obj_age_input_controller> {
    enum { no, asked_for, shown } show_age_window = no;

    void create() override { persistent = true; }
    void message(const device::Message&) override;
};
const Service<obj_age_input_controller> asks_for_age{{.begins = Begins::with_logo}};

struct obj_age_input_window : Object<obj_age_input_window, mtObj> {
    void create() override;
    void press() override;
    void step() override { ++phase_; }
    void draw() const override;
    void confirm();

  private:
    void choose_year();
    std::optional<int> age_;
    int phase_ = 0;
    Caption request_, year_;
};

struct obj_age_input_confirm : Object<obj_age_input_confirm, obj_btn> {
    void create() override {
        set_picture(load_sprite("sprites/spr_age_button.png"));
        caption_ = {age_text("confirm"), 30, global::buttons_text_color};
    }
    void act() override { first<obj_age_input_window>()->confirm(); }
    void draw() const override {
        draw_self();
        caption_.draw({x, y - 4, xscale, yscale}); // above the rim
    }

  private:
    Caption caption_;
};

struct obj_age_input_link : Object<obj_age_input_link, obj_btn> {
    void create() override {
        set_picture(
            text_picture(age_text("privacy_policy"), {.size = 20, .color = 0x2f8fd0, .language = global::locale}));
        x += picture().width() / 2;
        hit_box = Box::around({}, picture().width() + 20, 44); // a line of text is too low for a finger
    }
    void act() override {
        leave_the_game(*this, [] {
            send_event("ads_counter", "age_gate", "policy_link");
            platform<StoreService>().open_page_of_maker(MakerPage::privacy_policy);
        });
    }
};

const GameRoom rm_age_input{
    "rm_age_input", {.music = RoomMusic::unchanged, .no_interstitial_after = true, .banner = Banner::none}, [] {
        setup_view();
        create<obj_age_input_window>(512, 287);
    }};

const AtStart comes_before_the_menu{[] {
    menu_hooks.before_main_menu = []() -> const Room* {
        auto* control = first<obj_age_input_controller>();
        const bool is_due =
            control && control->show_age_window == obj_age_input_controller::asked_for && global::build.asks_for_age;
        if (!is_due) return nullptr;
        control->show_age_window = obj_age_input_controller::shown;
        return &rm_age_input;
    };
}};

void obj_age_input_controller::message(const device::Message& message) {
    if (message.service != "consent") return;
    if (message.what == "age_gate" && show_age_window == no) show_age_window = asked_for;
    if (message.what != "consent_get") return;
    Record<ConsentInfo> info("consent_info");
    info.load();
    if (std::exchange(info.data.init, true)) return;
    send_event("ads_counter", "consent", platform<ConsentService>().consent());
    info.save();
}

// --- the window -------------------------------------------------------------------------------------------------

void obj_age_input_window::create() {
    sound::pause_all();
    send_event("ads_counter", "age_gate", "age_request");
    set_picture(load_sprite("sprites/spr_age_select.png"));
    hit_box = Box{-150, -100, 150, 100};
    ::create<obj_menu_bg>(x, y, depth + 1).load_include_bg("sprites/bg/rm_pc.png", 0.9);
    request_ = caption_within(800, 130, age_text("request"), 30, 0x3d2b1f);
    year_ = {"----", 46, black, 0, "en"};
    ::create<obj_age_input_confirm>(x, y + 140, depth - 1);
    if (platform<StoreService>().has_page_of_maker(MakerPage::privacy_policy))
        ::create<obj_age_input_link>(view_box().left + 20, view_box().top + 30, depth - 1);
}

void obj_age_input_window::press() { choose_year(); }

void obj_age_input_window::choose_year() {
    if (exists<obj_age_input_list>()) return;
    auto& list = ::create<obj_age_input_list>(x, y, depth - 10);
    list.age_list_set_start_year(age_);
    list.chosen = [this](int age) {
        age_ = age;
        year_.text = std::to_string(this_year() - age);
    };
}

void obj_age_input_window::confirm() {
    if (!age_) return choose_year();
    platform<ConsentService>().give_age(*age_);
    // The age itself stays out of the reports.
    send_event("ads_counter", "age_gate", "age_input");
    send_event("ads_counter", "age_gate", "adult", *age_ >= of_age);
    sound::resume_all();
    go_to_room(main_menu());
}

void obj_age_input_window::draw() const {
    draw_box(view_box(), {0xfffaf0, 0.85});
    for (const double line : {-51, 50}) draw_line({x - 80, y + line}, {x + 78, y + line}, {black}, 5);
    draw_at(placement(), {white, age_ ? 1 : 0.5 + 0.5 * std::sin(0.2 * phase_)});
    request_.draw({x, y - 172}); // below the link
    year_.draw({x, y});
}
}
