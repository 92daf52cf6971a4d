#include "core/service.h"

namespace {
struct Row {
    ServiceFacts facts;
    void (*make)(double depth);
};
std::vector<Row>& rows() {
    static std::vector<Row> all;
    return all;
}
}

void add_service(const ServiceFacts& facts, void (*make)(double depth)) { rows().push_back({facts, make}); }

void begin_services(Begins when) {
    for (const auto& [facts, make] : rows())
        if (facts.begins == when && (!facts.is_wanted || facts.is_wanted())) make(facts.depth);
}
