// Where a page's colours are saved.
#include "collections/colouring/saves.h"

#include "collections/colouring/book.h"
#include "core/record.h"

#include <fmt/format.h>

#include <algorithm>

namespace {
constexpr auto folder = "content/games/zuvantic/saves/";
std::string colors_file(std::string_view page) { return fmt::format("{}{}.map", folder, page); }

// Colours are stored with red in the low byte.
int to_number(Color color) { return color.red | color.green << 8 | color.blue << 16; }
Color to_color(int number) { return {std::uint8_t(number), std::uint8_t(number >> 8), std::uint8_t(number >> 16)}; }

struct StoredColors {
    std::array<int, most_regions> numbers;
    StoredColors() { numbers.fill(to_number(white)); }
    void fields(auto& f) {
        for (int region = 0; region < most_regions; ++region)
            f(std::to_string(region), numbers[region], 0, to_number(white));
    }
};

struct Hints {
    std::map<std::string, bool> hand_help; // "set_help_coloring_7": 0 once Play was pressed on that page
    void fields(auto& f) { f("hand_help", hand_help); }
};
std::string help_key(std::string_view page) { return fmt::format("set_help_{}", page); }
Record<Hints> load_hints() {
    Record<Hints> hints{"new_game"};
    hints.load();
    return hints;
}
}

std::string coloring_preview(std::string_view page) { return fmt::format("{}save_{}.png", folder, page); }

bool was_colored(std::string_view page) { return files::save_exists(colors_file(page)); }

PageColors load_colors(std::string_view page) {
    StoredColors stored;
    load_struct(stored, colors_file(page));
    PageColors colors;
    std::ranges::transform(stored.numbers, colors.begin(), to_color);
    return colors;
}

void save_colors(std::string_view page, const PageColors& colors) {
    if (std::ranges::count(colors, white) == most_regions) {
        files::delete_save(coloring_preview(page));
        return files::delete_save(colors_file(page));
    }
    StoredColors stored;
    std::ranges::transform(colors, stored.numbers.begin(), to_number);
    save_struct(stored, colors_file(page));
}

bool needs_play_hint(std::string_view page) {
    const Record<Hints> hints = load_hints();
    const auto known = hints.data.hand_help.find(help_key(page));
    return known == hints.data.hand_help.end() || known->second;
}
void play_was_found(std::string_view page) {
    Record<Hints> hints = load_hints();
    hints.data.hand_help[help_key(page)] = false;
    hints.save();
}
