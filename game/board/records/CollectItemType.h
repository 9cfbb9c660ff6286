// The things that players collect for events.
#pragma once

enum class CollectItemType { bell, autoMax };
