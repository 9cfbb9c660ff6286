// Says how a purchase has ended.
#pragma once

enum class PurchaseResult { none, success, no_connection, cancel, error };
