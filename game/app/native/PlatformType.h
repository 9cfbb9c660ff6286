// The platforms that some rules tell apart.
#pragma once

enum class PlatformType { android, ios };
