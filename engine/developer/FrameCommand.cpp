// Tells what the present picture costs.
#include "engine/Host.h"
#include "engine/Renderer.h"
#include "engine/developer/Driver.h"

#include <fmt/format.h>

#include <ctime>

// That this thread has worked; without a graphics chip others draw.
static double GetMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) * 1e-6;
}

static const DriverCommand frame("frame", "", [](World&, const DriverCommand::Words&) {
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
});
