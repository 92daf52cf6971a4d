// Washing the udder with a rag, and later rubbing cream into it: the tool has to go over all of it.
#include "framework/tool.h"
#include "minigames/location3/goat/grooming/grooming.h"
#include "minigames/location3/goat/grooming/udder.h"

namespace {
obj_goat_milking_anim_udder& udder() { return *first<obj_goat_milking_anim_udder>(); }

/// Once enough is done it keeps working for a second, then flies home by itself.
struct obj_goat_udder_tool : Object<obj_goat_udder_tool, obj_tool> {
    double prc = 1; // how much is enough, as a share
    bool end_actions = false;

    virtual void paint() = 0;

    void create() override {
        Base::create();
        noise.emplace(grooming_folder.sound("wash_2"));
        grooming().add_prop(*this);
    }
    bool may_take() const override { return !end_actions; }
    bool works() const override {
        return mouse_down && touches(*this, udder()) && place() != Point{xprevious, yprevious};
    }
    void drag() override {
        if (place() == Point{xprevious, yprevious}) return;
        paint();
        udder().custom_grid.rub(*this);
        if (end_actions || udder().custom_grid.share() < prc) return;
        end_actions = true;
        alarm[0] = second;
    }
    void on_alarm(int) override {
        move_back();
        udder().finish();
    }
    Hint hint() { return end_actions ? Hint{} : shows(udder().custom_grid.spots_left()); }
};

struct obj_goat_milking_rag : Object<obj_goat_milking_rag, obj_goat_udder_tool> {
    void create() override {
        Base::create();
        set_picture(grooming_folder.picture("goat_fon_doika_02_triapka"));
        prc = 0.95;
    }
    void paint() override { udder().mask.paint(*this, 0.075); }
    void draw() const override {
        draw_shadow(*this, {3, 3}, 0.25);
        Base::draw();
    }
};
struct obj_goat_cream_disk_work : Object<obj_goat_cream_disk_work, obj_goat_udder_tool> {
    void create() override {
        Base::create();
        set_picture(load_picture("sprites/spr_goat_cream_pad.png"));
        prc = 0.925;
    }
    void paint() override { udder().mask.paint(*this); }
};

/// The pail of the rag, or the jar of the puff: a child may reach for that, too.
struct obj_goat_udder_jar : Object<obj_goat_udder_jar, mtObj> {
    void press() override {
        auto* tool = first<obj_goat_udder_tool>();
        if (tool && tool->may_take() && tool->can_drag && !tool->mouse_down) give(std::exchange(mt_devId_p, -1), *tool);
    }
};
void put(std::string_view picture, Point at) {
    auto& jar = create<obj_goat_udder_jar>(at.x, at.y, -at.y);
    jar.set_picture(grooming_folder.picture(picture));
    grooming().add_prop(jar);
}
Hint hint() {
    auto* tool = first<obj_goat_udder_tool>();
    return tool ? tool->hint() : Hint{};
}
}

GameStage washing() {
    return {"goat_g2_wash",
            [] {
                udder().be_muddy();
                put("vedro", {465, 455});
                create<obj_goat_milking_rag>(465, 435, -500);
            },
            hint};
}
GameStage creaming() {
    return {"goat_g2_cream",
            [] {
                udder().be_creamed();
                put("krem_banka", {455, 475});
                create<obj_goat_cream_disk_work>(548, 478, -1000);
            },
            hint};
}
