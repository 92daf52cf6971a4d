// Soap, shower and towel: each has to go over the whole shell.
#include "minigames/location4/turtle/washing/washing.h"

#include "core/view.h"
#include "engine/particles/particles.h"

namespace {
// Washes the shell with three tools, one to a stage. The bring functions create them, and while
// one is dragged it hands itself or an area to turtle().wash(), as long as may_take() says that
// its stage still wants it. The shower is two objects: the hose that is dragged, and the water
// that follows it and does the washing. Rinsing leaves drops on the shell, and the towel takes
// them away again.
constexpr Point rest{867, 405}; // on the table
constexpr double tools_depth = -1700;

struct obj_turtle_3_soap : Object<obj_turtle_3_soap, obj_turtle_3_washer> {
    obj_turtle_mini3::Etap stage() const override { return obj_turtle_mini3::soaping; }
    // start_picking() brings the soap while she is still dirty, so it lies there through picking
    // and brushing. Shower and towel are created only after their stage has begun.
    bool waits_for_its_turn() const override { return turtle().etap == obj_turtle_mini3::dirty; }
    // Goes back instead of leaving by the right edge like the other two; start_picking() destroys
    // it before the next turtle gets a new one.
    void put_away() override { move_back(); }
    // moves() needs a changed position, so soap held still on the shell neither washes nor makes
    // bubbles.
    bool works() const override { return moves() && touches_exactly(*this, turtle()); }

    void create() override;
    void drag() override;
    void step() override;
    void draw() const override;

  private:
    Particles bubbles_{"particles/turtle.json"};
};

/// The water from the shower: "water_1" to "water_4" are its start, falling past the shell, hitting it, and its end.
struct obj_turtle_3_shower_water : Object<obj_turtle_3_shower_water> {
    void start_drag();
    void end_drag();
    void change_action(bool onto_the_shell);
    bool can_wash() const { return can_wash_; }
    /// The area where it lands.
    Box spray() const { return Box::around(place() + Point{-160, -55}, 170, 100); }

    void create() override;

  private:
    // True from the end of "water_1" until end_drag(). Before that the water follows the hose but
    // washes nothing.
    bool can_wash_ = false;
    LastingSound air_{washing_folder.sound("hose")}, shell_{washing_folder.sound("hose_2")};
};

struct obj_turtle_3_shower_hose : Object<obj_turtle_3_shower_hose, obj_turtle_3_washer> {
    Ref<obj_turtle_3_shower_water> water_inst;

    obj_turtle_mini3::Etap stage() const override { return obj_turtle_mini3::rinsing; }
    void create() override;
    // The water is an object of its own and would stay behind without this.
    void destroyed() override { destroy(*water_inst); }
    void pressed() override { water_inst->start_drag(); }
    void drag() override;
    void step() override;
};

/// One of the drops that run down the wet shell.
struct obj_water_drop : Object<obj_water_drop> {
    void create() override {
        set_picture(washing_folder.picture("drops"));
        // Different speeds keep the drops from running down in step with each other.
        skeleton().speed = random_real(0.8, 1.1);
    }
};
constexpr Point drops_points[] = {{322, 372}, {363, 377}, {411, 380}, {461, 377}, {508, 372}, {542, 362}, {564, 340}};

struct obj_turtle_3_towel : Object<obj_turtle_3_towel, obj_turtle_3_washer> {
    obj_turtle_mini3::Etap stage() const override { return obj_turtle_mini3::drying; }
    void create() override;
    void drag() override;
    void put_away() override;
};

template <class Tool> void bring() {
    create<Tool>(rest.x, rest.y, tools_depth).enter({view_box().right + 100, rest.y});
}
}

// The depth is -1700 + 250 = -1450, unlike the -1700 of the other two, and x is that of the
// "soup_und" picture which the controller puts there.
void bring_soap() { create<obj_turtle_3_soap>(636, 85.5, tools_depth + 250); }
void bring_shower() { bring<obj_turtle_3_shower_hose>(); }
void bring_towel() { bring<obj_turtle_3_towel>(); }

void obj_turtle_3_washer::put_away() { leave_to(Point{view_box().right + 100, rest.y}); }

// --- soap -------------------------------------------------------------------------------------------------------

void obj_turtle_3_soap::create() {
    Base::create();
    set_picture(washing_folder.picture("soap"));
    noise.emplace(washing_folder.sound("soap"));
}
void obj_turtle_3_soap::drag() {
    // may_take() turns false as soon as the finishing circle starts to spread, so further rubbing
    // then changes nothing.
    if (!may_take() || !works()) return;
    const Box soap = bounds(); // it may hang above the finger, and the child rubs with that
    // Only the counted area is stretched, to at least 10 below the finger: with the soap's bottom
    // at 300 and the finger at 320 it reaches down to 330.
    turtle().wash(*this, Box{soap.left, soap.top, soap.right, std::max(soap.bottom, finger().y + 10)});
    bubbles_.burst({.type = "bubble", .area = bounds(), .spread = Spread::middle}, 2);
}
void obj_turtle_3_soap::step() {
    Base::step();
    // Runs whether or not the soap is rubbed, so bubbles already released carry on after the child
    // lets go.
    bubbles_.step();
}
void obj_turtle_3_soap::draw() const {
    Base::draw();
    bubbles_.draw();
}

// --- shower -----------------------------------------------------------------------------------------------------

void obj_turtle_3_shower_hose::create() {
    Base::create();
    set_picture(washing_folder.picture("shower"));
    hit_box = {-75, -190, 70, 60}; // the hose does not count
    // The same offset as in spray(); both objects are kept at the same place, so the two have to
    // be changed together.
    tip = {-160, -55};
    water_inst = ::create<obj_turtle_3_shower_water>(x, y, depth + 1);
}
void obj_turtle_3_shower_hose::drag() {
    auto& water = *water_inst;
    // Has to come first, because spray() is measured from the place of the water.
    water.move_to(place());
    if (!water.can_wash()) return;
    const bool meets = touches_ellipse(turtle(), water.spray());
    // Comes before may_take() is asked, so picture and sound still follow the shell while the
    // stage finishes by itself.
    water.change_action(meets);
    if (!meets || !may_take()) return;
    // The water is painted into the mask, but only its spray counts as rinsed. wash() returns just
    // the newly done cells, so a point that was rinsed before gets no second drop.
    for (const auto& cell : turtle().wash(water, water.spray()))
        for (const Point drop : drops_points)
            if (cell.box.has(drop)) ::create<obj_water_drop>(drop.x, drop.y, turtle().depth - 5);
}
void obj_turtle_3_shower_hose::step() {
    Base::step();
    if (mouse_down || !water_inst) return; // the shower or the water may just have left
    // While nobody holds the hose, the water goes along with it, also on its way back or out.
    water_inst->move_to(place());
    water_inst->end_drag();
}

void obj_turtle_3_shower_water::create() {
    set_picture(washing_folder.picture("water"));
    skeleton().play("idle");
}
void obj_turtle_3_shower_water::start_drag() {
    play_then("water_1", [this] {
        can_wash_ = true;
        change_action(false);
    });
}
void obj_turtle_3_shower_water::end_drag() {
    air_.play(false);
    shell_.play(false);
    can_wash_ = false;
    const auto now = skeleton().animation();
    // step() calls this again and again while the hose is not held; without the check "water_4"
    // would start anew each time.
    if (now == "idle" || now == "water_4") return;
    play_then("water_4", [this] { skeleton().play("idle"); });
}
void obj_turtle_3_shower_water::change_action(bool onto_the_shell) {
    skeleton().keep_playing(onto_the_shell ? "water_3" : "water_2");
    // One sound is on and the other off here; end_drag() is what silences both.
    air_.play(!onto_the_shell);
    shell_.play(onto_the_shell);
}

// --- towel ------------------------------------------------------------------------------------------------------

void obj_turtle_3_towel::create() {
    Base::create();
    set_picture(washing_folder.picture("rag"));
}
void obj_turtle_3_towel::drag() {
    // Done before the checks below, so drops are also wiped while the finishing circle spreads.
    for (auto& drop : all<obj_water_drop>())
        if (touches(*this, drop)) destroy(drop);
    if (!moves() || !may_take()) return;
    // No part is given, so the whole towel counts.
    turtle().wash(*this);
    if (covers(turtle(), place())) washing_folder.play("rag");
}
/// The shell is dry, so any drops that the towel has missed disappear, too.
void obj_turtle_3_towel::put_away() {
    Base::put_away();
    destroy_all<obj_water_drop>();
}
