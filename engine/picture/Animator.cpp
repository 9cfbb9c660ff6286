#include "engine/picture/Animator.h"

#include "engine/base/Log.h"
#include "engine/picture/Drawable.h"
#include "engine/picture/Group.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

#include <algorithm>
#include <cmath>
#include <utility>

COMPONENT(Animator);

using Property = Clip::Property;

// Alpha counts for what the object itself shows, and with a Group for all that lies below.
static float Get(const Object& object, Property property) {
    switch (property) {
        case Property::X: return object.position.x;
        case Property::Y: return object.position.y;
        case Property::Rotation: return object.rotation;
        case Property::Scale:
        case Property::ScaleX: return object.scale.x;
        case Property::ScaleY: return object.scale.y;
        case Property::Alpha: {
            if (const Group* const group = object.Get<Group>()) return group->alpha;
            const Drawable* const look = object.Get<Drawable>();
            return look ? look->color.a : 1;
        }
        case Property::Active: return object.IsActive();
    }
    return 0;
}

static void Set(Object& object, Property property, float value) {
    switch (property) {
        case Property::X: object.position.x = value; break;
        case Property::Y: object.position.y = value; break;
        case Property::Rotation: object.rotation = value; break;
        case Property::Scale: object.scale = {value, value}; break;
        case Property::ScaleX: object.scale.x = value; break;
        case Property::ScaleY: object.scale.y = value; break;
        case Property::Alpha:
            if (Group* const group = object.Get<Group>()) group->alpha = value;
            else if (Drawable* const look = object.Get<Drawable>()) look->color.a = value;
            break;
        case Property::Active: object.SetActive(value > 0.5f); break;
    }
}

static float FromRest(Property property, float rest, float value) {
    switch (property) {
        case Property::X:
        case Property::Y:
        case Property::Rotation: return rest + value;
        case Property::Active: return value;
        default: return rest * value;
    }
}

void Animator::Read(Element& element) {
    for (Element clip : element.GetChildren()) {
        mMovements.push_back({Clip(clip), {}});
        clip.CheckAllRead();
    }
    mFirst = element.Text("play");
    speed = element.Number("speed", speed);
    blend = element.Number("blend", blend);
}

void Animator::OnCreated() {
    for (Movement& movement : mMovements)
        for (const Clip::Track& track : movement.clip.tracks) movement.joints.push_back(GetJoint(movement.clip, track));
    if (!mFirst.empty()) Play(mFirst);
}

void Animator::OnShown() {
    if (!IsPlaying(mFirst)) return;
    mTime = 0;
    BeginAtFirstKeys();
}

std::size_t Animator::GetJoint(const Clip& clip, const Clip::Track& track) {
    Object* const object = track.path.empty() ? &GetObject() : GetObject().Find(track.path);
    if (!object) LogError("{}: the clip {} moves {}, which isn't there", GetObject().name, clip.name, track.path);
    const auto found = std::ranges::find_if(
        mJoints, [&](const Joint& joint) { return joint.object == object && joint.property == track.property; });
    const auto index = std::size_t(found - mJoints.begin());
    if (found == mJoints.end()) {
        const float rest = object ? ::Get(*object, track.property) : 0;
        mJoints.push_back({object, track.property, rest, rest, rest});
    }
    return index;
}

const Animator::Movement* Animator::Find(std::string_view name) const {
    const auto found = std::ranges::find(
        mMovements, name, [](const Movement& movement) -> std::string_view { return movement.clip.name; });
    return found == mMovements.end() ? nullptr : &*found;
}

bool Animator::Play(std::string_view name) {
    const Movement* const movement = Find(name);
    if (!movement) return false;
    const bool wasResting = mQueue.empty();
    mQueue = {movement};
    mTime = 0;
    BeginBlend();
    if (wasResting) BeginAtFirstKeys();
    return true;
}

bool Animator::Queue(std::string_view name) {
    const Movement* const movement = Find(name);
    if (!movement) return false;
    if (mQueue.empty()) {
        mTime = 0;
        BeginBlend();
    }
    mQueue.push_back(movement);
    return true;
}

void Animator::Clear() {
    if (!std::exchange(mQueue, {}).empty()) BeginBlend();
}

bool Animator::IsPlaying(std::string_view name) const { return !mQueue.empty() && mQueue.front()->clip.name == name; }

void Animator::BeginBlend() {
    for (Joint& joint : mJoints) joint.from = joint.now;
    mBlended = 0;
}

void Animator::OnStarted() {
    mMayPose = true;
    if (!mQueue.empty()) Pose();
}

// Shows the first keys without a blend from the resting place: a curtain that closes must not be seen there first.
void Animator::BeginAtFirstKeys() {
    mBlended = blend;
    if (mMayPose) Pose();
}

void Animator::OnAnimate() {
    const float seconds = speed / 60;
    mBlended += std::abs(seconds);
    if (!mQueue.empty()) Advance(seconds);
    Pose();
}

void Animator::Advance(float seconds) {
    const Clip& clip = mQueue.front()->clip;
    const float from = std::exchange(mTime, mTime + seconds);
    const bool isOver = mTime >= clip.length;
    if (isOver && mQueue.size() > 1) {
        mQueue.erase(mQueue.begin());
        mTime -= clip.length;
        BeginBlend();
    } else if (isOver) {
        mTime = clip.loops ? std::fmod(mTime, clip.length) : clip.length;
    }
    if (isOver && !clip.loops && from < clip.length) onEnd();
}

void Animator::Pose() {
    for (Joint& joint : mJoints) joint.now = joint.rest;
    const Movement* const movement = mQueue.empty() ? nullptr : mQueue.front();
    for (std::size_t i = 0; movement && i < movement->joints.size(); ++i) {
        Joint& joint = mJoints[movement->joints[i]];
        joint.now = FromRest(joint.property, joint.rest, movement->clip.tracks[i].GetValue(mTime));
    }
    const float part = blend > 0 ? std::min(1.0f, mBlended / blend) : 1;
    for (Joint& joint : mJoints) {
        if (joint.property != Property::Active) joint.now = Lerp(joint.from, joint.now, part);
        if (joint.object) Set(*joint.object, joint.property, joint.now);
    }
}
