// Shows a piece and moves it: its fall, its landing, and the release of every counter that a move holds. So every piece
// has such a view, also kinds without a class of their own, and also without looks; then there are no pictures below
// it, and every PART is absent.
//
// Kinds with a class of their own override only what they show. Machines that work over time also act here, when their
// record has changed; ElementTemplates.h says which kind has which class.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/board/records/ItemData.h"

class Sprite;

enum class FallState { unStart, startFall, falling, toDestPos, endFall };

class ItemElement : public Component {
public:
    static constexpr float startSpeed = 5.4f, maxSpeed = 24, acceleration = 32;

    ItemData* mData = nullptr; // lives as long as the level

    static float GetDepth(int x, int y);                   // lower and left-hand pieces lie in front
    static void ShakeForTap(Tween& shake, Object* object); // for a tap that clears nothing; `shake` is the last one

    void SetData(ItemData& data);
    virtual void Refresh(); // the board calls it after every change of its record
    void StartFall();

    // These move it to the cell that its record names. The first two hold GameStatus::mMovingCount while they last.
    void PlayShuffleMove();
    void PlayStepMove();
    void PlayScrollMove(float seconds);
    void PlayScrollOut(int x, int y, float seconds); // and ends there

    void PlayMergeTo(int x, int y); // flies into the cell where a booster arises, and ends there
    void PlayPopIn();
    void PlayHitShake();
    void PlaySynthesizeEffect();
    void PlayClickShake();
    void PlayWiggleLoop(); // until it goes: a colour ball is about to take it
    void DestroyAfter(float seconds);

    // What a kind may do in its own way
    virtual void PlayClick() { PlayClickShake(); } // a tap that clears nothing
    virtual void PlayHit();                        // it has lost a layer, or done its work
    virtual void Fire() {}                         // the volley of a cannon or launcher; it changes the game
    virtual Vec2 GetPartPosition(int part) const;  // on the board; without such a part the centre
    virtual Vec2 GetColorPosition(EColorType) const { return GetPartPosition(-1); } // the same for a part by its colour

protected:
    OPTIONAL_PART(Object, mGroup);       // the landing moves it
    OPTIONAL_PART(Object, mSpriteGroup); // shakes and pops move this one, within; it is the picture

    virtual void ShowData(); // draws mData, which is there: without more, as a picture
    Sprite* GetLook() const; // its picture; none without looks
    static void CrossFade(Sprite& look, const std::string& picture);
    bool IsFalling() const { return mState == FallState::falling; }
    virtual bool IsAboveMask() const { return false; } // it may stick out of the board

    void OnUpdate() override { UpdateFall(); }
    void OnDestroyed() override { EndMove(); }

private:
    void UpdateFall();
    void Fall();
    void Land();
    void CrossGate(int step);
    void UpdateDepth();
    void BeginMove();
    void EndMove();
    void LiftOverBoard(bool lift);

    FallState mState = FallState::unStart;
    float mSpeed = startSpeed; // board units a second
    int mLastWarpStep = -1;
    bool mIsChangingPlace = false; // and so holds GameStatus::mMovingCount
    Tween mLandingTween, mClickTween, mHitShakeTween;
};
