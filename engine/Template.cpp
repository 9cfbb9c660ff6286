// Builds objects from XML, binds them to members, and names every fault by file and line.
#include "engine/Template.h"

#include "engine/Log.h"
#include "engine/Part.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <stdexcept>

std::map<std::string, AddComponent>& GetComponentTypes() {
    static std::map<std::string, AddComponent> types;
    return types;
}

std::map<std::string, Template>& Template::GetAll() {
    static std::map<std::string, Template> all;
    return all;
}

const Template* Template::Get(const std::string& name) {
    const auto found = GetAll().find(name);
    return found == GetAll().end() ? nullptr : &found->second;
}

void Template::LoadAll(const std::filesystem::path& folder) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() != ".xml") continue;
        std::ifstream file(entry.path());
        Template& read = GetAll()[entry.path().stem()];
        read.mName = entry.path().stem();
        read.mText.assign(std::istreambuf_iterator(file), {});
        read.mResult = read.mDocument.load_string(read.mText.c_str());
    }
}

Object* Template::Make(Object& parent) const {
    Object& made = parent.AddChild(mName, false);
    try {
        if (!mResult) Fail(mResult.offset, mResult.description());
        Build(mDocument.document_element(), made, made);
        return &made;
    } catch (const std::runtime_error& fault) {
        LogError("{}", fault.what());
        made.Destroy();
        return nullptr;
    }
}

static void ReadPair(const pugi::xml_node& node, const char* attribute, Vec2& value) {
    std::sscanf(node.attribute(attribute).value(), "%f %f", &value.x, &value.y);
}

void Template::Build(const pugi::xml_node& node, Object& object, const Object& top) const {
    ReadPair(node, "position", object.position);
    ReadPair(node, "scale", object.scale);
    ReadPair(node, "size", object.size);
    ReadPair(node, "pivot", object.pivot);
    object.catchesTaps = node.attribute("taps").as_bool();

    Component* component = nullptr;
    if (const std::string type = node.name(); type != "Object") {
        const auto add = GetComponentTypes().find(type);
        if (add == GetComponentTypes().end()) Fail(node.offset_debug(), "there is no component " + type);
        component = &add->second(object);
        component->Read(node);
    }
    if (&object != &top) Bind(node, object, top);
    for (const pugi::xml_node& child : node.children())
        Build(child, object.AddChild(child.attribute("name").value(), !child.attribute("hidden").as_bool()), top);

    if (!component) return;
    for (const PartBase* part : component->mParts)
        if (!part->IsBound()) Fail(node.offset_debug(), std::string("nothing is marked as ") + part->name);
}

// The nearest component above that has such a member gets the object, so every row of a list can have an mIcon.
void Template::Bind(const pugi::xml_node& node, Object& object, const Object& top) const {
    const std::string member = node.attribute("as").value();
    if (member.empty()) return;
    for (const Object* above = object.GetParent();; above = above->GetParent()) {
        for (const auto& component : above->mComponents) {
            const auto part = std::ranges::find(component->mParts, member, &PartBase::name);
            if (part == component->mParts.end()) continue;
            if ((*part)->Bind(object)) return;
            Fail(node.offset_debug(), member + " has another type, or is there twice");
        }
        if (above == &top) Fail(node.offset_debug(), "no component has a member " + member);
    }
}

void Template::Fail(std::ptrdiff_t offset, const std::string& fault) const {
    const auto line = 1 + std::count(mText.begin(), mText.begin() + offset, '\n');
    throw std::runtime_error(mName + ".xml:" + std::to_string(line) + ": " + fault);
}
