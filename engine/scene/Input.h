// Fingers, mouse and keys: the host reports them at any time, and the next tick tells the objects.
//
// A press goes to the topmost object that catches taps and, when that doesn't take it, to the nearest one above that
// does. The same one gets the release. A click follows only when it is released over the same object and no other has
// taken over a drag meanwhile. Whatever lies under a finger that lifts hears of it, wherever it went down.
//
// A press that nobody can have meant (see Attention) reaches nothing. A drag is always meant, since in a list that is flung
// again and again everything has just come up: its press comes late, and no click follows.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Ref.h"
#include "engine/scene/Attention.h"
#include "engine/scene/PointerEvent.h"

#include <string>
#include <vector>

class Component;
class Object;

enum class Key { Back, Space, Enter, Backspace, Delete, Left, Right, Home, End, Text, Leave };

struct KeyEvent {
    Key key;
    std::string text; // what was typed or pasted, for Key::Text
};

class Input {
public:
    // From the host, in canvas units. The first finger, or the mouse, is 0; only that one moves things.
    void Press(Vec2 position, int finger = 0) { mReports.push_back({Report::Down, position, finger}); }
    void Move(Vec2 position, int finger = 0) { mReports.push_back({Report::Moved, position, finger}); }
    void Release(Vec2 position, int finger = 0) { mReports.push_back({Report::Up, position, finger}); }
    void Scroll(Vec2 way) { mReports.push_back({Report::Scrolled, way, 0}); } // by the wheel of the mouse
    void Type(KeyEvent event) { mKeys.push_back(std::move(event)); }

    bool IsDown() const { return mFingerCount > 0; }
    bool IsTaken() const { return bool(mPressed); } // somebody listens to the press that goes on
    Vec2 GetPosition() const { return mPosition; }
    int GetFingerCount() const { return mFingerCount; }

    // The last tap was for nothing at its place: the next one there may follow soon, unless it costs something.
    void ForgetTap() { mAttention.Forget(); }

    // Who gets the keys first: a text field, so a phone shows its keyboard. What it leaves goes to `onKey`. The focus
    // ends with the next press anywhere else, and whoever loses it hears Key::Leave.
    void SetFocus(Component* component);
    Component* GetFocus() const { return mFocus; }
    Callback<const KeyEvent&> onKey;

    void Deliver(Object& root);

private:
    struct Report {
        enum { Down, Moved, Up, Scrolled } kind;
        Vec2 position;
        int finger;
    };

    void DeliverPress(Object& root);
    void DeliverMove();
    void DeliverRelease(Object& root);
    Object* FindClicked(Object* released) const;
    Component* Offer(Object* object, PointerKind kind) const;
    void Tell(Component* component, PointerKind kind) const;

    std::vector<Report> mReports;
    std::vector<KeyEvent> mKeys;
    Vec2 mPosition, mPressedAt, mDelta;
    int mFingerCount = 0;
    Attention mAttention;
    Ref<Object> mHit;        // what lay under the press
    Ref<Component> mPressed; // who took it
    Ref<Component> mDragged; // who took the drag
    Ref<Component> mFocus;
    bool mIsDragging = false, mMayClick = false, mIsBlind = false;
};
