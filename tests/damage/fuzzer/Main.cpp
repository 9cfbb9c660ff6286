// Lets libFuzzer search for bytes that end a reader: fuzz --reader=NAME FOLDER…, or fuzz --examples=FOLDER. g++ calls
// __sanitizer_cov_trace_pc in every block, and libFuzzer reads counters; its own function of that name only complains,
// so this one takes its place.
#include "engine/base/DateTime.h"
#include "tests/damage/Reader.h"

#include <fmt/format.h>

#include <cstdint>
#include <fstream>

extern "C" void __sanitizer_cov_8bit_counters_init(std::uint8_t* begin, std::uint8_t* end);

alignas(64) static std::uint8_t counters[1 << 16];

extern "C" __attribute__((no_sanitize_coverage, no_sanitize("address", "undefined"))) void __sanitizer_cov_trace_pc() {
    const auto place = reinterpret_cast<std::uintptr_t>(__builtin_return_address(0));
    ++counters[(place ^ place >> 16) & 0xFFFF];
}
extern "C" void __sanitizer_cov_trace_cmpf(float, float) {}
extern "C" void __sanitizer_cov_trace_cmpd(double, double) {}

static const Reader* chosen = nullptr;

// A folder for each reader.
static void WriteExamples(const std::filesystem::path& folder) {
    for (const auto& [name, reader] : Reader::GetAll()) {
        std::filesystem::create_directories(folder / name);
        for (int number = 0; const std::string& example : reader->examples())
            std::ofstream(folder / name / fmt::format("example{}", number++), std::ios::binary) << example;
    }
}

extern "C" int LLVMFuzzerInitialize(int* count, char*** words) {
    __sanitizer_cov_8bit_counters_init(counters, counters + sizeof counters);
    DateTime::FollowTicks(DateTime::From({2026, 1, 1, 12}));
    for (int i = 1; i < *count; ++i) {
        const std::string_view word = (*words)[i];
        if (word.starts_with("--examples=")) {
            WriteExamples(word.substr(11));
            std::exit(0);
        }
        const auto found = Reader::GetAll().find(std::string(word.substr(0, 9) == "--reader=" ? word.substr(9) : ""));
        if (found != Reader::GetAll().end()) chosen = found->second;
    }
    if (chosen) return 0;
    fmt::print(stderr, "--reader=NAME is missing\n");
    std::exit(2);
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    chosen->read({reinterpret_cast<const char*>(data), size});
    return 0;
}
