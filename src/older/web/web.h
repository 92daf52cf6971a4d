// The web, a net of nodes and threads on which the spider walks and spins. Developers can build it.
#pragma once

#include "core/touch.h"
#include "engine/system/json.h"
#include "older/web/verlet.h"

#include <array>

/// A node.
struct obj_particle : Object<obj_particle, verlet_part> {
    int ind = 0;              // its number in the net
    bool need_static = false; // an anchor: it never moves

    void create() override;
    void end_step() override;
    void draw() const override;

  private:
    int shown_ = -1;
    Picture number_;
};

/// A thread, bent towards its own position. The spider spins it from end a to end b.
struct obj_spring_max_dist : Object<obj_spring_max_dist, verlet_spring> {
    bool active = true; // spun, so it holds the net together
    double cf = 1;      // how much of it is spun
    int point_ind = -1; // its number among the threads that can be tapped
    bool md = false;    // a finger is dragging its control point

    void connect(obj_particle& a, obj_particle& b);
    void control_at(Point);
    void unspin();
    /// First both ends, then the curve between them, from b to a.
    std::array<Point, 9> points() const;
    Box tap_box() const;
    bool can_collide() const { return point_ind >= 0 && cf == 0; }

    void create() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    void tighten();
    Point bend_;                         // from the control point to end a
    double st_rest_ = 0, st_rest2_ = 0;  // lengths while it tightens: to this one, from that one
    double gcf_ = 1;                     // how far it has tightened
    double acf_ = 0.9, acf_a_ = -0.0205; // the part that is not spun pulses
    Picture texture_;
};

struct obj_spider_mini1_old : Object<obj_spider_mini1_old> {
    void spin(obj_spring_max_dist&);
    bool is_free() const { return !sp_; }
    /// Called when the thread is tight.
    void reset();

    void create() override;
    void step() override;
    void end_step() override;

  private:
    bool come_to(Point, double speed);
    void pull_at_net();
    Ref<obj_spring_max_dist> sp_; // the thread that it spins, or is on its way to
    bool can_action_ = false;     // it has arrived there
    int magnetic_cnt_ = 0;
};

/// Makes and mends the net, and saves it in a file of the content. Its keys are for developers only.
struct obj_cloth_manager : Object<obj_cloth_manager, mtObj> {
    bool debug = false; // shows how the net is built, and keeps it from sagging
    int action_mode = tap;

    obj_particle& create_node(Point);
    obj_spring_max_dist& create_thread(obj_particle& a, obj_particle& b);
    bool load(Point offset = {});
    void save() const;

    void create() override { mt_global = true; }
    void global_press() override;
    void global_release() override;
    void key(input::Key) override;
    void step() override;
    void draw() const override;

  private:
    enum Mode { nodes, connect, select, edit_node, edit_subnode, tap, delete_nodes, delete_subnodes };
    void add_node(bool may_join);
    void delete_node(obj_particle&);
    int ind_ = 0; // number of the next node
    Ref<obj_particle> last_node_, drag_part_;
    Ref<obj_spring_max_dist> subnode_;
    Point drag_offset_;
    std::string told_; // the text that shows mode and net
    Picture words_;
};
