// Gives what every kind of piece begins with, and the names of kinds, colours and directions in level files.
#pragma once

#include "game/board/records/BoardBorder.h"
#include "game/board/records/ItemData.h"
#include "game/board/records/LevelFileCell.h"

#include <string_view>
#include <vector>

ItemData CreateDefaultItem(EItemType kind);
ItemData CreateItem(const LevelFileCell& cell); // what the level leaves open stays so
bool IsPiece(EItemType kind); // it stands on a board; the others are covers, goals or combinations of boosters

int GetFixedLevel(EItemType kind); // the strength that some kinds always begin with, whatever the level says; or 0
void ReplaceFormerKind(LevelFileCell& cell); // older levels mean the cake box by smallChicken

// The cells that a piece covers. A big rocket is two cells long, an ice breaker holds its whole track.
BoardBorder GetFootprint(EItemType kind, int x, int y, int size, int level, EDir dir);
BoardBorder GetFootprint(const ItemData& item);
BoardBorder GetFootprint(const LevelFileCell& piece);

// An unknown name gives autoMax, or none for directions and states.
EItemType ParseItemType(std::string_view name);
EColorType ParseColorType(std::string_view name);
EDir ParseDir(std::string_view name);
EOpenStatus ParseOpenStatus(std::string_view name);
ERocketType ParseRocketType(std::string_view name); // horizontal, unless it says vertical
std::string_view GetName(EItemType kind);
std::string_view GetName(EColorType color);
std::string_view GetName(EDir dir);
std::string_view GetName(EOpenStatus status);

TeleportKind GetTeleportKind(TeleportId gate);
CellPos FindTeleportExit(const std::vector<LevelFileCell>& cells, TeleportId entry); // {0, 0} without one
