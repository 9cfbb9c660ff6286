#include "engine/scene/Template.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/scene/Part.h"

#include <algorithm>
#include <stdexcept>

std::map<std::string, ComponentMaker, std::less<>>& GetComponentTypes() {
    static std::map<std::string, ComponentMaker, std::less<>> types;
    return types;
}

std::map<std::string, Template, std::less<>>& Template::GetAll() {
    static std::map<std::string, Template, std::less<>> all;
    return all;
}

const Template* Template::Get(std::string_view name) {
    const auto found = GetAll().find(name);
    return found == GetAll().end() ? nullptr : &found->second;
}

const Template& Template::Demand(const Element& element, const std::string& name) {
    const Template* const found = Get(name);
    if (!found) element.Fail("there is no template " + name);
    return *found;
}

void Template::LoadAll(const std::filesystem::path& folder) {
    std::map<std::string, std::filesystem::path> files; // of each name
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() != ".xml") continue;
        const auto source = std::make_shared<Source>();
        source->file = entry.path().filename();
        source->text = ReadFile(entry.path()).value_or("");
        source->result = source->document.load_string(source->text.c_str());
        const auto keep = [&](const std::string& name, pugi::xml_node root) {
            const auto [known, isNew] = files.emplace(name, entry.path());
            if (!isNew)
                LogError("both {} and {} have a template {}", known->second.string(), entry.path().string(), name);
            Template& made = GetAll()[name];
            made.mName = name;
            made.mSource = source;
            made.mRoot = root;
        };
        const pugi::xml_node all = source->document.child("Templates");
        if (!all) keep(entry.path().stem(), source->document.document_element());
        for (pugi::xml_node one : all.children()) {
            const std::string name = one.attribute("template").value();
            one.remove_attribute("template");
            keep(name, one);
        }
    }
}

Object* Template::Make(Object& parent) const {
    const std::size_t siblings = parent.GetChildren().size();
    try {
        if (!mSource->result) Fail({}, mSource->result.description());
        Promises promises;
        Element element(*this, mRoot);
        Object& made = parent.AddChild(mName, false);
        made.SetAnchoredPosition({}); // in the middle, wherever the parent has its pivot
        Build(element, made, made, promises);
        for (const Promise& promise : promises)
            for (const PartBase* part : promise.component->mParts)
                if (!part->IsBound())
                    promise.file->Fail(promise.node, std::string("nothing is marked as ") + part->name);
        return &made;
    } catch (const std::runtime_error& fault) {
        LogError("{}", fault.what());
        if (parent.GetChildren().size() > siblings) parent.GetChildren().back()->Destroy();
        return nullptr;
    }
}

// Later attributes win: first come those of an included template, then those of the element that includes it.
static void ReadPlace(Element& element, Object& object) {
    object.pivot = element.Pair("pivot", object.pivot);
    object.scale = element.Pair("scale", object.scale);
    object.rotation = element.Number("rotation", object.rotation);
    object.depth = element.Number("depth", object.depth);
    object.catchesTaps = element.Flag("taps", object.catchesTaps);
    object.ignoresTaps = element.Flag("ignoresTaps", object.ignoresTaps);
    object.clipsChildren = element.Flag("clips", object.clipsChildren);
    object.costs = element.Flag("costs", object.costs);
    object.SetSize(element.Pair("size", object.GetSize()));
    const Vec2 anchored = object.GetAnchoredPosition();
    const bool fillsAnchors = element.Has("anchors") && !element.Has("size") && !element.Has("position");
    if (element.Has("anchors")) {
        const std::string anchors = element.Text("anchors");
        if (std::ranges::count(anchors, ' ') == 1) object.SetAnchors(element.Pair("anchors"), element.Pair("anchors"));
        else object.SetAnchors(element.Edges("anchors").min, element.Edges("anchors").max);
    }
    if (element.Has("edges") || fillsAnchors) object.SetEdges(element.Edges("edges"));
    else object.SetAnchoredPosition(element.Pair("position", anchored));
}

// Fills an object that has been made already, and is hidden. Its element may turn out to be another template.
Object& Template::Build(Element& element, Object& object, const Object& top, Promises& promises) {
    const std::string_view type = element.mNode.name();
    const Template* const included = Get(type);
    if (included && !(included == &element.mFile && GetComponentTypes().contains(type))) {
        Include(*included, element, object, top, promises);
        return object;
    }
    if (type != "Object" && !GetComponentTypes().contains(type))
        element.Fail("there is no component or template " + std::string(type));
    ReadPlace(element, object);
    if (type != "Object") AddComponent(element, type, object, promises);
    AddComponents(element, object, promises);
    const bool isSlot = element.Flag("slot");
    Bind(element, object, top);
    element.CheckAllRead();
    Fill(element, object, top, promises);
    if (isSlot && element.mIncluder) {
        element.mIncluder->mIsFilled = true;
        AddComponents(*element.mIncluder, object, promises);
        Fill(*element.mIncluder, object, top, promises);
    }
    return object;
}

void Template::Include(const Template& included, Element& element, Object& object, const Object& top,
                       Promises& promises) {
    if (!included.mSource->result) included.Fail({}, included.mSource->result.description());
    for (const Element* above = &element; above; above = above->mIncluder)
        if (&above->mFile == &included) element.Fail(included.mName + " includes itself");
    Element root(included, included.mRoot, &element);
    Build(root, object, top, promises);
    ReadPlace(element, object);
    if (!element.mIsFilled) AddComponents(element, object, promises);
    Bind(element, object, top);
    element.CheckAllRead();
    if (!element.mIsFilled) Fill(element, object, top, promises);
}

static bool IsComponent(const pugi::xml_node& node) { return std::string_view(node.name()).starts_with("with:"); }

void Template::Fill(Element& element, Object& object, const Object& top, Promises& promises) {
    for (const pugi::xml_node& node : element.mNode.children()) {
        if (IsComponent(node)) continue;
        Element child(element.mFile, node, element.mIncluder);
        Object& made = object.AddChild(child.Text("name"), !child.Flag("hidden"));
        made.SetAnchoredPosition({});
        Build(child, made, top, promises);
    }
}

// Called before the object is bound to a member, because that may be any of its components.
void Template::AddComponents(Element& element, Object& object, Promises& promises) {
    for (const pugi::xml_node& node : element.mNode.children()) {
        if (!IsComponent(node)) continue;
        Element component(element.mFile, node, element.mIncluder);
        AddComponent(component, node.name() + sizeof("with:") - 1, object, promises);
        component.CheckAllRead();
    }
}

void Template::AddComponent(Element& element, std::string_view type, Object& object, Promises& promises) {
    const auto add = GetComponentTypes().find(type);
    if (add == GetComponentTypes().end()) element.Fail("there is no component " + std::string(type));
    Component& component = add->second(object);
    component.Read(element);
    for (PartBase* part : component.mParts) part->Read(element);
    promises.push_back({&component, &element.mFile, element.mNode});
}

// The nearest component above that has such a member gets the object, so every row of a list can have an mIcon.
void Template::Bind(Element& element, Object& object, const Object& top) {
    const std::string member = element.Text("as");
    if (member.empty()) return;
    bool hasOwner = false; // a piece made alone lacks the class that its marks are for
    for (const Object* above = &object; above != &top;) {
        above = above->GetParent();
        for (const auto& component : above->GetComponents()) {
            hasOwner |= !component->mParts.empty();
            const auto part = std::ranges::find(component->mParts, member, &PartBase::name);
            if (part == component->mParts.end()) continue;
            if ((*part)->Bind(object)) return;
            element.Fail(member + " has another type, or is there twice");
        }
    }
    if (hasOwner) element.Fail("no component has a member " + member);
}

void Template::Fail(pugi::xml_node node, const std::string& fault) const {
    const std::ptrdiff_t offset = node ? node.offset_debug() : mSource->result.offset;
    const auto line = 1 + std::count(mSource->text.begin(), mSource->text.begin() + offset, '\n');
    throw std::runtime_error(mSource->file + ":" + std::to_string(line) + ": " + fault);
}
