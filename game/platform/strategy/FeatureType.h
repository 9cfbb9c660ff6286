// Names what is measured of a player, in the order of the numbers in the remote tables.
#pragma once

enum class FeatureType {
    none,
    device_type,
    total_day_num,
    series_open_num,
    total_open_num,
    logIn_num_on_average,
    passLv_num_on_average,
    play_time_on_average,
    current_progress,
    current_gold_num,
    chaPing_num_on_average,
    video_num_on_average,
    pay_count,
    pay_cash_num,
    get_gold_on_average,
    use_gold_on_average,
    series_win_num,
    play_time_today,
    series_fail_num,
    test_a_b,
};
