// Tells what the present picture costs.
#include "engine/Host.h"
#include "engine/Renderer.h"
#include "engine/developer/Driver.h"

#include <fmt/format.h>

#include <chrono>

static const DriverCommand frame("frame", "", [](World&, const DriverCommand::Words&) {
    constexpr int times = 20;
    Host& host = Host::GetInstance();
    host.Draw(); // the first may have to load textures
    const auto begin = std::chrono::steady_clock::now();
    for (int i = 0; i < times; ++i) host.Draw();
    const std::chrono::duration<double, std::milli> spent = std::chrono::steady_clock::now() - begin;
    const Renderer& renderer = Renderer::GetInstance();
    fmt::print("{} draw calls, {} quads, {:.2f} ms\n", renderer.GetDrawCallCount(), renderer.GetQuadCount(),
               spent.count() / times);
    return "";
});
