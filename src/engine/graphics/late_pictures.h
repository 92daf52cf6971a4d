// Behind a covered screen pictures may come late: other threads read them, and a frame leaves out what is not there
// yet.
#pragma once

class PictureData;

namespace late_pictures {
/// Only where frames are shown as they are made. Elsewhere each picture is there at once, so that every run is the
/// same.
void allow(bool);
/// Until no thread reads any more.
void finish();
/// Called around the drawing of each frame into this texture.
void begin_frame(unsigned texture);
void end_frame();
/// True when this frame does without the picture.
bool leaves_out(const PictureData&);
/// While pictures come late, even those that cannot be seen yet are asked for.
bool asks_for_all();
}
