// Called whenever the player comes home: closes what has ended, and opens what begins today.
#pragma once

void RefreshFeatures();
