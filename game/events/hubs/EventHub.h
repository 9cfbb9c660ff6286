// Panels of the home screen that lead to the events of a season. EventHub.cpp tells how templates make them.
#pragma once

bool IsEventHubShown(); // any of them
