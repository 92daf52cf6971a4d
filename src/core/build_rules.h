// What each build of the game does. Stores, services and screens ask for a rule, never for an operating system.
#pragma once

struct BuildRules {
    bool deals_cards = true;             // gifts, cards and the wheel; otherwise all they could bring is there at once
    bool asks_for_age = true;            // where the consent service wants to know it
    bool has_offerwall = true;           // parents can earn days without adverts
    bool is_apples_store = true;         // how links to its pages are written
    bool reports_remote_switches = true; // not only at the first start
    bool copies_files_first = false;     // packaged files can be read only after the system has copied them
    bool may_need_connection = false;    // where a remote switch asks for it
    bool promotes_between_pages = false; // of the colouring book
    bool is_for_makers = false;          // keys, overlays and sample offers that no child should meet
};

/// Tablets by one maker, and this desktop build.
inline constexpr BuildRules usual_build{};
inline constexpr BuildRules android_build{.deals_cards = false,
                                          .asks_for_age = false,
                                          .has_offerwall = false,
                                          .is_apples_store = false,
                                          .reports_remote_switches = false,
                                          .copies_files_first = true,
                                          .may_need_connection = true,
                                          .promotes_between_pages = true};
inline constexpr BuildRules makers_build{.deals_cards = false,
                                         .has_offerwall = false,
                                         .is_apples_store = false,
                                         .reports_remote_switches = false,
                                         .may_need_connection = true,
                                         .promotes_between_pages = true,
                                         .is_for_makers = true};

namespace global {
inline BuildRules build = usual_build;
}
