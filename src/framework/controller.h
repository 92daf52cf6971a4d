// The base of every minigame: it counts successes, praises the child, celebrates a won level and begins the next.
#pragma once

#include "framework/hint.h"
#include "framework/screen_frame.h"

#include <functional>
#include <set>
#include <string>

namespace global {
/// What was done well in this level, up to the controller's max_progress. A minigame may also take some back.
inline double progress = 0;
/// Steps until the win show, or -1 when none is due.
inline int lvl_restart_delay = -1;
}

/// One in each minigame's room. A minigame derives its own, builds its scene in create() after Base::create(), and
/// calls success() for everything done well. (Inside an object's functions the maker of objects is called `::create`.)
///
///     void obj_controller_hay_game1::create() {
///         Base::create();
///         max_progress = 5;
///         fresh_start();
///         say("g2_horse_feed");
///     }
struct obj_parrent_game_controller : Object<obj_parrent_game_controller> {
    double max_progress = 0;      // successes that win a level
    int win_delay = 1.5 * second; // steps from the success that wins to the win show
    bool holds_win = false;       // the win show waits for win_now(), as for an animal that still eats
    struct Share {
        double from, to;
    } praise_again{0.6, 0.75};      // the part of a level in which praise comes once more on the way
    bool praises_on_the_way = true; // not while successes come by themselves
    int control_type = 0;           // 1: nothing can be picked up

    static constexpr double progress_bar_offset = 20; // what item panels leave free for the bar

    Ref<obj_next> next_btn;
    Ref<obj_shrub> shrub_inst; // none until show_shrub()

    // --- called by the minigame ---------------------------------------------------------------------------------
    /// One thing was done well.
    virtual void success();
    /// Something was tried in vain. Touches count by themselves, and things let go beside their place count twice:
    /// after every few tries that did no good the hand shows at once what to do, and the task is told once more.
    void missed();
    /// That did some good, though it is no success yet: a clod fell off, a furrow grew. What raises global::progress
    /// counts by itself.
    void helped();
    /// Whether anything has done some good since that step.
    bool has_helped_since(std::uint64_t step) const { return helped_at_ >= step; }
    /// Nothing is left to see of the last success: the win show comes next. Does nothing before the last success.
    void win_now();
    bool level_done() const { return max_progress > 0 && at_least(global::progress, max_progress); }

    /// Tells the child what to do. Returns the steps until that is said, or `unheard` when nothing can be heard.
    int say(std::string_view voice, int unheard = 0);
    /// The same for a voice that is no task, and that is never repeated by itself.
    int say_beside(std::string_view voice, int unheard = 0);
    /// The same, but only the first time in a visit; after that it is silent and returns 0.
    int say_once(std::string_view voice, int unheard = 0);
    /// Says it as soon as the present task has been told. Anything that say() tells meanwhile replaces it.
    void say_next(std::string_view voice) { next_task_ = voice; }
    /// Whether the present task was told within the last ten seconds. Nothing repeats it so soon.
    bool was_just_told() const { return just_told_ > 0; }
    /// Puts a bush behind Home, for meadows that are open there.
    void show_shrub(double depth = buttons_depth + 3);

    // --- answered by the minigame -------------------------------------------------------------------------------
    /// Builds the next level under the win show. Without it play just goes on.
    virtual void fresh_start() {}
    /// What an idle child should do now. It is asked when the hand is about to show it, so the answer may be random.
    virtual Hint idle_hint() { return {}; }
    /// Whether a thing is on its way just now, held or in the air. The picture of the won level leaves it out.
    virtual bool is_on_its_way(Instance&) const;
    /// The picture behind everything; empty for none.
    virtual std::string background() const;

    void create() override;
    /// Counts down to the win. Nothing can override it, so a minigame's own step() and room_start() need not call it.
    void begin_step() final;

  private:
    void praise() const;
    void win();
    std::set<std::string, std::less<>> said_;
    std::string said_last_, task_, next_task_; // next_task_ waits its turn
    int just_told_ = 0;                        // steps left
    int misses_ = 0;
    std::uint64_t helped_at_ = 0;
    double known_progress_ = 0;
};

/// The minigame that is being played, or null.
inline obj_parrent_game_controller* minigame() { return first<obj_parrent_game_controller>(); }

/// What upper floors add to every minigame.
struct MinigameHooks {
    std::function<void()> won = [] {}; // for the reports
    /// Puts the star counter and the gift button beside Home.
    std::function<void(const obj_home&)> add_gifts = [](const obj_home&) {};
};
inline MinigameHooks minigame_hooks;
