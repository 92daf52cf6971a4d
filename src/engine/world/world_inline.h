// The templates of world.h.
#pragma once

#include "engine/world/world.h"

/// What the templates need to see of the world's inside.
class World {
  public:
    static void enter(std::unique_ptr<Instance>, Kind&, double x, double y, double depth);
    static const std::vector<Instance*>& live(const Kind& kind) { return kind.live_; }
    static std::uint64_t changes(const Kind& kind) { return kind.changes_; }
    static std::uint64_t next_serial();
    static std::vector<Instance*> inactive(const Kind&);
    static void add_meeting(Meeting::Row);

  private:
    friend void destroy(Instance&);
    friend void deactivate(Instance&);
    friend void activate(Instance&);
    friend void world::step();
    friend void world::clear();

    static void list(Instance&);
    static void unlist(Instance&);
    static void leave(Instance&);
    static void run_alarms(Instance&);
    static void move(Instance&);
    static void advance_picture(Instance&);
    static void meet();
    static void change_rooms();
    static void enter_room(const Room&);
    static void leave_room(bool held);
};

template <class T> T& create(double x, double y, double depth) {
    auto made = std::make_unique<T>();
    T& instance = *made;
    World::enter(std::move(made), T::static_kind(), x, y, depth);
    return instance;
}

template <class T> class Live {
  public:
    class iterator {
      public:
        iterator() { skip_to(0); }
        T& operator*() const { return static_cast<T&>(*list()[at_]); }
        T* operator->() const { return &**this; }
        iterator& operator++() {
            if (changes_ == World::changes(T::static_kind())) {
                ++at_;
                settle();
            } else {
                skip_to(serial_ + 1);
            }
            return *this;
        }
        bool operator==(std::default_sentinel_t) const { return done_; }

      private:
        static const std::vector<Instance*>& list() { return World::live(T::static_kind()); }
        /// The list changed meanwhile: go on with the first instance that is as young or younger.
        void skip_to(std::uint64_t serial) {
            changes_ = World::changes(T::static_kind());
            at_ = std::lower_bound(list().begin(), list().end(), serial,
                                   [](Instance* i, std::uint64_t s) { return i->serial() < s; }) -
                  list().begin();
            settle();
        }
        void settle() {
            done_ = at_ >= list().size() || list()[at_]->serial() >= limit_;
            if (!done_) serial_ = list()[at_]->serial();
        }

        std::size_t at_ = 0;
        std::uint64_t serial_ = 0, changes_ = 0;
        std::uint64_t limit_ = World::next_serial();
        bool done_ = false;
    };
    iterator begin() const { return {}; }
    std::default_sentinel_t end() const { return {}; }
};

template <class T> int count() { return int(World::live(T::static_kind()).size()); }
template <class T> bool exists() { return count<T>() > 0; }
template <class T> T* nth(int n) {
    return n >= 0 && n < count<T>() ? static_cast<T*>(World::live(T::static_kind())[n]) : nullptr;
}
template <class T> T* first() { return nth<T>(0); }
template <class T> T* last() { return nth<T>(count<T>() - 1); }
template <class T> T* any_one() { return exists<T>() ? nth<T>(random_int(0, count<T>() - 1)) : nullptr; }
template <class T> T* nearest(Point from) {
    T* best = nullptr;
    for (auto& one : all<T>())
        if (!best || distance(from, one.place()) < distance(from, best->place())) best = &one;
    return best;
}

template <class T> void destroy_all() {
    for (auto& one : all<T>()) destroy(one);
}
template <class T> void deactivate_all() {
    for (auto& one : all<T>()) deactivate(one);
}
template <class T> void activate_all() {
    for (auto* one : World::inactive(T::static_kind())) activate(*one);
}

template <class T> class Ref {
  public:
    Ref() = default;
    Ref(T* instance) { watch(instance); }
    Ref(T& instance) { watch(&instance); }
    Ref(const Ref& other) { watch(other.get()); }
    Ref(Ref&& other) noexcept : life_(std::exchange(other.life_, nullptr)) {}
    Ref& operator=(Ref other) noexcept {
        std::swap(life_, other.life_);
        return *this;
    }
    ~Ref() {
        if (life_ && --life_->watchers == 0 && !life_->instance) delete life_;
    }

    T* get() const { return life_ ? static_cast<T*>(life_->instance) : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }
    friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }
    friend bool operator==(const Ref& a, const Instance* b) { return a.get() == b; }

  private:
    void watch(T* instance) {
        if (!instance) return;
        Instance& watched = *instance;
        if (!watched.life_) watched.life_ = new Instance::Life{&watched};
        life_ = watched.life_;
        ++life_->watchers;
    }
    Instance::Life* life_ = nullptr;
};

template <class A, class B> Meeting::Meeting(void (A::*meet)(B&)) {
    World::add_meeting({A::static_kind(), B::static_kind(),
                        [meet](Instance& a, Instance& b) { (static_cast<A&>(a).*meet)(static_cast<B&>(b)); }});
}
