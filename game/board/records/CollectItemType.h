// What collecting events collect.
#pragma once

enum class CollectItemType { bell, autoMax };
