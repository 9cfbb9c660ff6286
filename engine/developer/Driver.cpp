// Reads scripts, and has the commands that are of use in any game.
#include "engine/developer/Driver.h"

#include "engine/base/DateTime.h"
#include "engine/base/Random.h"
#include "engine/host/Host.h"
#include "engine/render/Png.h"
#include "engine/scene/World.h"
#include "engine/text/Text.h"

#include <cxxabi.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <map>
#include <sstream>

using Words = DriverCommand::Words;

struct Known {
    Words form;
    std::string does;
    DriverCommand::Action action;
};

static std::map<std::string, Known>& GetCommands() {
    static std::map<std::string, Known> commands;
    return commands;
}

static Words Split(const std::string& line) {
    std::istringstream stream(line);
    Words words;
    for (std::string word; stream >> std::quoted(word);) words.push_back(word);
    return words;
}

static int Drive(World& world, const std::string& file);

DriverCommand::DriverCommand(const std::string& name, const std::string& form, const std::string& does, Action action) {
    GetCommands()[name] = {Split(form), does, std::move(action)};
    Host::drive = &Drive;
}

static bool IsNumber(const std::string& word) {
    char* end = nullptr;
    std::strtof(word.c_str(), &end);
    return !word.empty() && *end == '\0';
}

std::string DriverCommand::Do(World& world, const std::string& line) {
    Words words = Split(line);
    if (words.empty() || words[0].starts_with('#')) return "";
    const std::string name = words[0];
    const auto known = GetCommands().find(name);
    if (known == GetCommands().end()) return "there is no command " + name;
    words.erase(words.begin());

    const auto& [form, does, action] = known->second;
    for (; !form.empty() && words.size() > form.size(); words.pop_back()) // the last one may hold blanks
        words.end()[-2] += ' ' + words.back();
    if (words.size() + 1 == form.size() && form.back().starts_with('[')) words.emplace_back();
    if (words.size() != form.size()) return fmt::format("it is {} {}", name, fmt::join(form, " "));
    static const Words numbers = Split("X Y X2 Y2 W H N SECONDS SEED TAPS");
    for (std::size_t i = 0; i < form.size(); ++i)
        if (std::ranges::count(numbers, form[i]) > 0 && !IsNumber(words[i])) return form[i] + " has to be a number";
    return action(world, words);
}

static int Drive(World& world, const std::string& file) {
    std::ifstream opened(file);
    if (file != "-" && !opened) {
        fmt::print(stderr, "{} can't be read\n", file);
        return 1;
    }
    DateTime::FollowTicks(DateTime::Now());
    std::string line;
    for (int number = 1; Host::GetInstance().IsRunning() && std::getline(file == "-" ? std::cin : opened, line);
         ++number) {
        const std::string fault = DriverCommand::Do(world, line);
        std::fflush(stdout);
        if (fault.empty()) continue;
        fmt::print(stderr, "line {}: {}\n", number, fault);
        return 1;
    }
    return 0;
}

static float Number(const std::string& word) { return std::strtof(word.c_str(), nullptr); }
static Vec2 Point(const Words& words, std::size_t first) { return {Number(words[first]), Number(words[first + 1])}; }

static std::string SetSize(World&, const Words& words) {
    Host::GetInstance().SetScreenSize(int(Number(words[0])), int(Number(words[1])));
    return "";
}

static std::string SetClock(World&, const Words& words) {
    const auto time = DateTime::Parse(words[0]);
    if (time) DateTime::SetNow(*time);
    return time ? "" : "the time is written \"2026-01-02 10:00:00\"";
}

static std::string SetSeed(World&, const Words& words) {
    SetFirstSeed(std::strtoull(words[0].c_str(), nullptr, 10));
    return "";
}

static std::string Wait(World& world, const Words& words) {
    for (auto ticks = World::ToTicks(Number(words[0])); ticks > 0 && Host::GetInstance().IsRunning(); --ticks)
        world.Tick();
    return "";
}

static int hastyTaps = 0;
static float hastyPause = 0;

// Lets each further tap be followed by so many more at the same place, and tells who took them.
static std::string SetHaste(World&, const Words& words) {
    hastyTaps = int(Number(words[0]));
    hastyPause = Number(words[1]);
    return "";
}

std::string DriverCommand::GetPath(const Object* object) {
    if (!object || !object->GetParent()) return "";
    return GetPath(object->GetParent()) + (object->name.empty() ? "" : '/' + object->name);
}

bool DriverCommand::Tap(World& world, Vec2 point) {
    bool isTaken = false;
    for (int tap = 0; tap <= hastyTaps; ++tap) {
        if (tap > 0) Wait(world, {std::to_string(hastyPause)});
        const std::string hit = GetPath(world.GetRoot().HitTest(point));
        world.GetInput().Press(point);
        world.Tick();
        if (tap == 0) isTaken = world.GetInput().IsTaken();
        if (tap > 0 && world.GetInput().IsTaken()) fmt::print("the finger goes on and hits {}\n", hit);
        world.GetInput().Release(point);
        world.Tick();
    }
    return isTaken;
}

static std::string TapPoint(World& world, const Words& words) {
    DriverCommand::Tap(world, Point(words, 0));
    return "";
}

static std::string Drag(World& world, const Words& words) {
    const auto ticks = World::ToTicks(Number(words[4]));
    world.GetInput().Press(Point(words, 0));
    for (int tick = 1; tick <= ticks; ++tick) {
        world.Tick();
        world.GetInput().Move(Lerp(Point(words, 0), Point(words, 2), float(tick) / float(ticks)));
    }
    world.Tick();
    world.GetInput().Release(Point(words, 2));
    world.Tick();
    return "";
}

static std::string Type(World& world, const Words& words) {
    world.GetInput().Type({Key::Text, words[0]});
    world.Tick();
    return "";
}

static std::string GoBack(World& world, const Words&) {
    world.GetInput().Type({Key::Back, ""});
    world.Tick();
    return "";
}

// Runs one tick first, so that what was opened just now is on the picture.
static std::string Shoot(World& world, const Words& words) {
    world.Tick();
    return SavePng(words[0], Host::GetInstance().TakePicture()) ? "" : "there is no picture";
}

static std::string GetTypes(const Object& object) {
    std::string types;
    for (const auto& component : object.GetComponents()) {
        const Component& shown = *component;
        const std::unique_ptr<char, void (*)(void*)> name(
            abi::__cxa_demangle(typeid(shown).name(), nullptr, nullptr, nullptr), &std::free);
        types += std::string(" ") + name.get();
    }
    return types;
}

static void Print(const Object& object, int depth) {
    if (!object.IsActive()) return;
    const Vec2 middle = object.ToCanvas(object.GetRect().Center()), size = object.GetSize();
    const Text* const text = object.Get<Text>();
    fmt::print("{:{}}{}{} at {:.0f} {:.0f}, {:.0f} x {:.0f}{}\n", "", 2 * depth, object.name, GetTypes(object),
               middle.x, middle.y, size.x, size.y, text ? fmt::format(" \"{}\"", text->text) : "");
    for (const auto& child : object.GetChildren()) Print(*child, depth + 1);
}

static std::string PrintTree(World& world, const Words&) {
    world.Tick();
    Print(world.GetRoot(), 0);
    return "";
}

static std::string PrintCommands(World&, const Words&) {
    for (const auto& [name, known] : GetCommands())
        fmt::print("{:<26} {}\n", fmt::format("{} {}", name, fmt::join(known.form, " ")), known.does);
    return "";
}

static const DriverCommand commands[] = {
    {"size", "W H", "sets the screen's size", &SetSize},
    {"clock", "TIME", "sets the date and time", &SetClock},
    {"seed", "N", "makes chance repeat itself", &SetSeed},
    {"wait", "SECONDS", "lets the game go on", &Wait},
    {"tap", "X Y", "taps a point of the canvas", &TapPoint},
    {"drag", "X Y X2 Y2 SECONDS", "moves a finger across the screen", &Drag},
    {"hasty", "TAPS SECONDS", "repeats each tap, SECONDS apart", &SetHaste},
    {"type", "TEXT", "types into the chosen field", &Type},
    {"back", "", "presses the phone's back key", &GoBack},
    {"shot", "FILE.png", "saves a picture of the screen", &Shoot},
    {"tree", "", "prints what is shown, and where", &PrintTree},
    {"help", "", "prints this list", &PrintCommands},
};
