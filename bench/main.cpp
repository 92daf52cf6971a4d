// Runs every benchmark in this folder.
#include <benchmark/benchmark.h>

void add_pictures(); // one for each room

int main(int count, char** words) {
    benchmark::Initialize(&count, words);
    add_pictures();
    benchmark::RunSpecifiedBenchmarks();
}
