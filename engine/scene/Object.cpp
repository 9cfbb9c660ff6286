#include "engine/scene/Object.h"

#include "engine/scene/World.h"

#include <algorithm>

Object::Object(World& world, Object* parent, std::string objectName, bool active)
    : name(std::move(objectName)), mWorld(world), mParent(parent), mIsActive(active) {}

Object::~Object() = default;

Object& Object::AddChild(std::string childName, bool active) {
    return *mChildren.emplace_back(std::make_unique<Object>(mWorld, this, std::move(childName), active));
}

Object* Object::Find(std::string_view path) const {
    const std::string_view first = path.substr(0, path.find('/'));
    for (const auto& child : mChildren)
        if (child->name == first)
            return first.size() == path.size() ? child.get() : child->Find(path.substr(first.size() + 1));
    return nullptr;
}

void Object::SetParent(Object& parent, bool keepPlace) {
    if (!IsAlive() || !parent.IsAlive() || &parent == mParent) return;
    for (const Object* above = &parent; above; above = above->mParent)
        if (above == this) return; // nothing can lie inside itself
    const Transform place = parent.GetCanvasTransform().Inverse() * GetCanvasTransform();
    auto& siblings = mParent->mChildren;
    const auto self = std::ranges::find(siblings, this, &std::unique_ptr<Object>::get);
    parent.mChildren.push_back(std::move(*self));
    siblings.erase(self);
    mParent = &parent;
    if (keepPlace) {
        position = place.origin;
        rotation = std::atan2(place.xAxis.y, place.xAxis.x) * 180 / std::numbers::pi_v<float>;
        const float mirrored = place.xAxis.x * place.yAxis.y < place.xAxis.y * place.yAxis.x ? -1 : 1;
        scale = {place.xAxis.Length(), place.yAxis.Length() * mirrored};
    }
    UpdateShown();
}

int Object::GetIndex() const {
    return mParent ? int(std::ranges::find(mParent->mChildren, this, &std::unique_ptr<Object>::get) -
                         mParent->mChildren.begin())
                   : 0;
}

void Object::SetIndex(int index) {
    if (!mParent || !IsAlive()) return;
    auto& siblings = mParent->mChildren;
    const auto from = siblings.begin() + GetIndex();
    const auto to = siblings.begin() + std::clamp(index, 0, int(siblings.size()) - 1);
    if (from < to) std::rotate(from, from + 1, to + 1);
    else std::rotate(to, from, from + 1);
}

void Object::SetSize(Vec2 size) {
    if (size == mSize) return;
    std::vector<Vec2> anchored;
    for (const auto& child : mChildren) anchored.push_back(child->GetAnchoredPosition());
    const Vec2 growth = size - mSize;
    mSize = size;
    for (std::size_t i = 0; i < anchored.size(); ++i) {
        Object& child = *mChildren[i];
        child.SetSize(child.mSize + growth * (child.mAnchorMax - child.mAnchorMin));
        child.SetAnchoredPosition(anchored[i]);
    }
    for (std::size_t i = 0; i < mComponents.size(); ++i) mComponents[i]->OnResized();
}

Vec2 Object::GetAnchorPoint() const {
    if (!mParent) return {};
    const Vec2 anchor = mAnchorMin + (mAnchorMax - mAnchorMin) * pivot;
    return mParent->GetRect().At(anchor);
}

void Object::SetAnchors(Vec2 min, Vec2 max) {
    mAnchorMin = min;
    mAnchorMax = max;
}

void Object::SetEdges(Rect offsets) {
    const Rect parent = mParent ? mParent->GetRect() : Rect{};
    const Rect rect{parent.At(mAnchorMin) + offsets.min, parent.At(mAnchorMax) + offsets.max};
    SetSize(rect.Size());
    position = rect.At(pivot);
}

Transform Object::GetCanvasTransform() const {
    return mParent ? mParent->GetCanvasTransform() * GetTransform() : GetTransform();
}

void Object::SetActive(bool active) {
    if (mIsActive == active || !IsAlive()) return;
    mIsActive = active;
    mActiveSince = GetFrame();
    UpdateShown();
}

// Brings what this object and those below were told in line with whether they are shown now.
void Object::UpdateShown() {
    const auto components = GetAll<Component>(); // as they are now: any moment may change the tree
    if (IsShown()) {
        for (Component* component : components) component->Create();
        for (Component* component : components) component->Show();
    } else {
        for (Component* component : components) component->Hide();
    }
}

bool Object::IsShown() const { return mIsActive && (!mParent || mParent->IsShown()); }

std::int64_t Object::GetFrame() const { return mWorld.GetFrame(); }

std::int64_t Object::GetNewSince() const { return mParent ? std::max(mNewSince, mParent->GetNewSince()) : mNewSince; }

std::int64_t Object::GetShownSince() const {
    return mParent ? std::max(mActiveSince, mParent->GetShownSince()) : mActiveSince;
}

void Object::Destroy() {
    if (!mParent) return;
    auto& siblings = mParent->mChildren;
    const auto self = std::ranges::find(siblings, this, &std::unique_ptr<Object>::get);
    if (self == siblings.end()) return; // it is being destroyed already
    mWorld.mGraveyard.push_back(std::move(*self));
    siblings.erase(self);

    SetActive(false);
    for (Component* component : GetAll<Component>()) component->Destroy();
    ForEach([](Object& object) {
        for (const auto& component : object.mComponents) component->Die();
        object.Die();
    });
}

void Object::DestroyChildren() {
    while (!mChildren.empty()) mChildren.back()->Destroy();
}

Object& Object::CopyLooks(Object& parent) const {
    Object& copy = parent.AddChild(name, false);
    copy.position = position;
    copy.depth = depth;
    copy.rotation = rotation;
    copy.scale = scale;
    copy.pivot = pivot;
    copy.clipsChildren = clipsChildren;
    copy.mSize = mSize;
    copy.mAnchorMin = mAnchorMin;
    copy.mAnchorMax = mAnchorMax;
    for (const auto& component : mComponents) component->CopyLook(copy);
    for (const auto& child : mChildren) child->CopyLooks(copy);
    copy.SetActive(mIsActive);
    return copy;
}

void Object::Send(std::string_view message) {
    for (std::size_t i = 0; i < mComponents.size(); ++i) mComponents[i]->OnMessage(message);
}

void Object::Adopt(std::unique_ptr<Component> component) {
    Component& adopted = *mComponents.emplace_back(std::move(component));
    adopted.mObject = this;
    for (auto* list : {&mWorld.mUpdating, &mWorld.mAnimating, &mWorld.mLateUpdating}) list->push_back(&adopted);
    adopted.Create();
    adopted.Show();
}

Object* Object::HitTest(Vec2 point) {
    if (!mIsActive || ignoresTaps || scale.x == 0 || scale.y == 0) return nullptr;
    const Vec2 local = GetTransform().Inverse() * point;
    const bool inside = GetRect().Contains(local);
    if (clipsChildren && !inside) return nullptr;
    for (auto child = mChildren.rbegin(); child != mChildren.rend(); ++child) // what is drawn last lies on top
        if (Object* hit = (*child)->HitTest(local)) return hit;
    return catchesTaps && inside ? this : nullptr;
}
