// Plays the animations of a template's objects: those of a figure with limbs as well as a door that opens.
//
//     <with:Animator play="idle">
//       <Clip name="idle" loop="true">
//         <Track of="body/head" property="rotation" keys="0 0, 0.6 5, 1.2 0"/>
//       </Clip>
//     </with:Animator>
//
//     mFox->Play("cheer");
//     mFox->Queue("idle");
//
// Clips stand still while their object is hidden, and the one that `play` names begins anew each time it appears.
#pragma once

#include "engine/picture/Clip.h"
#include "engine/scene/Component.h"

#include <string>
#include <string_view>
#include <vector>

class Animator : public Component {
public:
    // Begins at once, in place of all that plays or waits. From another clip the figure goes over softly, from rest it
    // begins with the first keys. False when there is no such clip.
    bool Play(std::string_view clip);
    bool Queue(std::string_view clip); // after what plays; a loop then ends with its round
    void Clear();                      // everything it moved goes back to rest
    bool IsPlaying(std::string_view clip) const;

    float speed = 1;
    float blend = 0.12f; // seconds in which one clip goes over into the next
    Callback<> onEnd;    // a clip that doesn't loop has ended

protected:
    void Read(Element& element) override;
    void OnCreated() override;
    void OnShown() override;
    void OnStarted() override;
    void OnAnimate() override;

private:
    // A property that some clip changes.
    struct Joint {
        Ref<Object> object;
        Clip::Property property;
        float rest, from, now; // `from` is where it stood when the last clip set off
    };
    struct Movement {
        Clip clip;
        std::vector<std::size_t> joints; // one for each of its tracks
    };

    const Movement* Find(std::string_view clip) const;
    std::size_t GetJoint(const Clip& clip, const Clip::Track& track);
    void Advance(float seconds);
    void BeginBlend();
    void BeginAtFirstKeys();
    void Pose();

    std::vector<Movement> mMovements; // never changes once it is read
    std::vector<Joint> mJoints;
    std::vector<const Movement*> mQueue; // the first plays, the rest waits
    float mTime = 0;
    std::string mFirst;
    float mBlended = 0; // seconds
    bool mMayPose = false;
};
