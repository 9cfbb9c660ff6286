// Makes objects that are described in XML, in a file beside the class that drives them:
//
//     <ShopWindow size="720 1280" mRowTemplate="ShopRow">      the class of the component, or Object for none
//       <Image as="mPanel" picture="panel" position="0 40" size="600 800">
//         <with:Row spacing="16"/>                             one more component of the same object
//         <GreenButton as="mButtonBuy" label="Buy"/>           another template, included; $label is "Buy" in there
//       </Image>
//     </ShopWindow>
//
// An element may set name, as, hidden, position, size, scale, rotation, depth, pivot, anchors, edges, taps, ignoresTaps
// and clips; the rest belongs to its components. Anchors are "x y" or "left bottom right top", as parts of the parent;
// position counts from there. What an included template marks with slot="true" takes the children of the element that
// includes it.
#pragma once

#include "engine/scene/Element.h"
#include "engine/scene/Object.h"

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Template {
public:
    // Reads all templates below a folder. Each is called like its file. Reading again takes over what has changed.
    static void LoadAll(const std::filesystem::path& folder);
    static std::map<std::string, Template, std::less<>>& GetAll();
    static const Template* Get(std::string_view name);                              // or none
    static const Template& Demand(const Element& element, const std::string& name); // or a fault of the element

    const std::string& GetName() const { return mName; }

    // Makes the objects, hidden until they are activated. When anything in the file is wrong: none, and a line in the
    // log.
    Object* Make(Object& parent) const;

    [[noreturn]] void Fail(pugi::xml_node node, const std::string& fault) const;

private:
    // A component whose parts have to be there in the end, and the place that a fault names if they aren't.
    struct Promise {
        const Component* component;
        const Template* file;
        pugi::xml_node node;
    };
    using Promises = std::vector<Promise>;

    static Object& Build(Element& element, Object& parent, const Object& top, Promises& promises);
    static void Include(const Template& included, Element& element, Object& parent, const Object& top,
                        Promises& promises);
    static void Fill(Element& element, Object& object, const Object& top, Promises& promises);
    static void AddComponents(Element& element, Object& object, Promises& promises);
    static void AddComponent(Element& element, std::string_view type, Object& object, Promises& promises);
    static void Bind(Element& element, Object& object, const Object& top);

    // What one file holds; many templates may share it.
    struct Source {
        std::string file, text;
        pugi::xml_document document;
        pugi::xml_parse_result result;
    };

    std::string mName;
    std::shared_ptr<const Source> mSource;
    pugi::xml_node mRoot;
};

// Makes a class known to templates, by one line in its source file:
//
//     COMPONENT(ShopWindow);
//
// Link these files as objects: from a static library the linker leaves out what nobody calls by name.
using ComponentMaker = Component& (*)(Object&);
std::map<std::string, ComponentMaker, std::less<>>& GetComponentTypes();

template <class T>
struct ComponentType {
    explicit ComponentType(const std::string& name) {
        GetComponentTypes()[name] = [](Object& object) -> Component& { return object.Add<T>(); };
    }
};

#define COMPONENT(Class) static const ComponentType<Class> s##Class##Type(#Class)
