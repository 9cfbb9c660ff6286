// Operations that nobody has written yet. Whoever writes one takes it from here to its own file; in the end this file
// goes.
#include "game/board/GamePlay.h"

// Views
void CellElement::SetData(CellData& data) { mData = &data; }
void CellElement::Refresh() {}
void CellElement::RefreshChainNetLinks() {}
void CellElement::PlayClickShake() {}
void CellElement::PlayGrassShake(int) {}
void CellElement::PlayChainNetShake(int) {}
void CellElement::PlayChainNetClick() {}
void CellElement::PlayRopeClick() {}

// Runners
