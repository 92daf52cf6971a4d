// Where a playing animation stands, and what its last step passed.
#pragma once

class PlayHead {
  public:
    void start(double frames);
    /// The first step reaches the end at once and passes every frame: for an animation that does not exist.
    void start_at_end(double frames);
    void jump(double frame);
    /// True when it reached its end. It stays there until the next step, which starts over.
    bool advance(double speed);

    double frame() const { return at_; }
    /// A frame beyond the last counts as the last.
    bool passed(double frame) const;

    bool hold_at_end = false;

  private:
    enum { fresh, running, over } pass_ = fresh;
    double frames_ = 1, at_ = 0;
    double beyond_ = 0;          // how far the last step would have gone past the end
    double from_ = 0, way_ = -1; // of the last step; below 0: it did not move
    int direction_ = 1;
    bool began_ = false; // the last step began a pass, so it passed the frame that it came from, too
};
