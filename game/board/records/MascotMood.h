// How the mascot beside the board feels. During a level it only gets more excited.
#pragma once

enum class MascotMood { none, idle, smile, nervous, sad, victory };
