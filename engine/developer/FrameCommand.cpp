// Script commands that tell what drawing costs: `frame` does so for the present picture, and `pace` goes on as fast as
// a player would see it and tells what held up the game for longest.
#include "engine/developer/Driver.h"
#include "engine/host/Host.h"
#include "engine/render/Renderer.h"
#include "engine/scene/World.h"

#include <fmt/format.h>

#include <chrono>
#include <cstdlib>
#include <ctime>
#include <thread>

// How long this thread has worked. Where there is no graphics chip, others do the drawing.
static double GetMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) * 1e-6;
}

static std::string MeasureFrame(World&, const DriverCommand::Words&) {
    constexpr int times = 20;
    Host& host = Host::GetInstance();
    host.Draw(); // the first may have to load textures
    const double begin = GetMilliseconds();
    for (int i = 0; i < times; ++i) host.Draw();
    const double spent = GetMilliseconds() - begin;
    const Renderer& renderer = Renderer::GetInstance();
    fmt::print("{} draw calls, {} quads, {:.2f} ms\n", renderer.GetDrawCallCount(), renderer.GetQuadCount(),
               spent / times);
    return "";
}

static std::string MeasurePace(World& world, const DriverCommand::Words& words) {
    using Clock = std::chrono::steady_clock;
    using Milliseconds = std::chrono::duration<double, std::milli>;
    struct Longest {
        Milliseconds time{};
        double second = 0;

        void Add(Milliseconds spent, double now) {
            if (spent > time) time = spent, second = now;
        }
    } tick, picture;
    const auto ticks = World::ToTicks(std::strtof(words[0].c_str(), nullptr));
    for (std::int64_t i = 0; i < ticks && Host::GetInstance().IsRunning(); ++i) {
        const Clock::time_point begin = Clock::now();
        world.Tick();
        const Clock::time_point ticked = Clock::now();
        Host::GetInstance().Draw();
        tick.Add(ticked - begin, double(i) / 60);
        picture.Add(Clock::now() - ticked, double(i) / 60);
        Host::GetInstance().Present();
        std::this_thread::sleep_until(begin + std::chrono::microseconds(16667));
    }
    fmt::print("the longest tick took {:.1f} ms, after {:.2f} s, and the longest picture {:.1f} ms, after {:.2f} s\n",
               tick.time.count(), tick.second, picture.time.count(), picture.second);
    return "";
}

static const DriverCommand measures[] = {
    {"frame", "", "tells what drawing costs", &MeasureFrame},
    {"pace", "SECONDS", "plays on and tells the delays", &MeasurePace},
};
