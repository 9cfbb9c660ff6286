// A popup: it pops in over a dimmed screen, and pops out before it closes. With a <with:Group/> of its own it fades in
// and out as a whole instead. Its template includes DialogFrame, and marks every button that only closes it as
// mButtonClose. A popup that needs no more than that needs no class of its own:
//
//     <Dialog>
//       <DialogFrame panel="620 480" title="{Language}">
//         <BodyText text="{exitText}" position="0 70"/>
//         <GreenButton as="mButtonClose" label="{OK}" position="0 -90"/>
//       </DialogFrame>
//     </Dialog>
#pragma once

#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/WindowMotion.h"

class Dialog : public BaseWindow {
public:
    bool IsClosing() const { return !mUI->IsActive() || mUI->ignoresTaps; }

protected:
    PART(Object, mUI);
    PART(Object, mBG);
    OPTIONAL_PART(Label, mTextTitle);
    PARTS(Object, mButtonClose);
    VALUE(float, mClosingTime, CommonHelper::PopOutTime);

    void OnCreated() override;
    void OnShown() override { Appear(); }

    virtual void Appear(); // pops in
    virtual void Close();  // pops out, hides the window, and tells whoever asked for it
    void CloseByKey();     // for mAc_ESC: sounds like its button
};
