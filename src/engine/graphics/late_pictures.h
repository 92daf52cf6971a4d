// While the screen is covered, pictures may load late: other threads read them, and a frame leaves out those that are
// still missing.
#pragma once

class PictureData;

namespace late_pictures {
/// Only for games that show frames as they are made. Elsewhere every picture loads at once, so that every run is the
/// same.
void allow(bool);
/// For frames that nobody looks at: they leave out every file that is not loaded yet, which saves nearly all their
/// time.
void skip_files(bool);
/// Waits until no thread is reading any more.
void finish();
/// Called around the drawing of each frame into this texture.
void begin_frame(unsigned texture);
void end_frame();
/// True when this frame is drawn without the picture.
bool leaves_out(const PictureData&);
/// While pictures load late, even those that cannot be seen yet are asked for.
bool asks_for_all();
}
