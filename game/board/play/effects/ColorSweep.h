// An effect that picks out all cubes of one colour, sends something to each of them, and then clears them all at once.
// The colour ball and the ferris wheel work like this.
#pragma once

#include "game/board/play/EffectRunner.h"

class ColorSweep : public EffectRunner {
public:
    virtual void OnArrived(CellPos cell); // what was sent there has come

protected:
    struct Style {
        const char *look, *sound, *endLook; // for + and * see GetEffectName
        float endSeconds, endScale;
        float secondsBefore, secondsBetween, secondsAfter; // before the first flies, between two, and after the last
    };

    // Holds the board until the cubes have gone. `more` are cells that are taken with them.
    void Sweep(const Style& style, float delay, std::vector<CellPos> more = {});

    virtual void SendTo(CellPos cell) = 0;
    virtual void OnSwept() = 0;              // now other effects may begin again, but taps still wait
    virtual void OnReplaced(int, CellPos) {} // a piece of mKind stands there, with this index

    void Replace(CellPos cell);

    template <class Flier>
    Flier& AddFlier(std::string_view look) {
        return MakeFlier(look).template Add<Flier>();
    }

    EItemType mKind = EItemType::none; // what comes in place of the cubes
    EColorType mColor = EColorType::none;
    std::vector<CellPos> mTargets; // still to be replaced

private:
    Routine Run(Style style, float delay, std::vector<CellPos> more);
    void CollectTargets(std::vector<CellPos> cells);
    Object& MakeFlier(std::string_view look);
};
