// A table has each sentence in both languages. {} stands for something else, which may be a sentence, too.
#include "game/editor/InChinese.h"

#include "engine/base/Strings.h"

#include <optional>

namespace {

constexpr struct {
    const char *english, *chinese;
} sentences[] = {
    {"it can't be read", "无法读取"},
    {"the file is too short", "文件太短"},
    {"it has fewer cells than it says", "格子数量与记录不符"},
    {"its texts are cut off", "文字数据不完整"},
    {"a line of its goals can't be read", "有一行关卡目标无法读取"},
    {"a line of its drop table can't be read", "有一行掉落数据无法读取"},
    {"it ends before the move limit and the scores", "缺少步数和分数"},

    {"its cell {}, {} {}", "格子 {} {} {}"},
    {"lies outside the grid", "超出网格"},
    {"has an unknown gate", "的传送门未知"},
    {"holds something that is no piece", "上放的不是物品"},
    {"holds a piece with an unknown colour, direction or state", "的物品颜色、方向或状态未知"},
    {"holds a piece of impossible size", "的物品尺寸无效"},
    {"holds a rocket without a direction", "的火箭没有方向"},
    {"is there twice", "重复出现"},
    {"holds a piece that lies on another one", "的物品与其他物品重叠"},
    {"cell {}, {} lies outside of what can be edited", "格子 {} {} 超出可编辑范围"},
    {"it has no board", "没有棋盘"},
    {"it has a goal of an unknown kind", "有未知的关卡目标"},
    {"it has no goal, so it would be won at once", "没有关卡目标，一开始就会过关"},
    {"its move limit is below 0", "步数小于 0"},
    {"something in its drop table can't fall in", "掉落表中有不能掉落的物品"},
    {"the weights of its drop table are too large", "掉落权重太大"},
    {"nothing in its drop table stays on the board", "掉落表中的物品都不会留在棋盘上"},
    {"one of the first three rows of its drop table is a booster, and early moves draw only from these",
     "前几步只掉落前三种，其中不能有道具"},
    {"nothing in the first three rows of its drop table stays on the board, and early moves draw only from these",
     "前几步只掉落前三种，它们都不会留在棋盘上"},

    {"an easier file needs a number of fails", "0 无效"},
    {"there is no file {}", "源文件不存在：{}"},
    {"there is already a file {}", "目标文件已存在：{}"},
    {"{} can't be written", "保存失败：{}"},
};

// Finds what stands in the places of {}.
std::optional<std::vector<std::string_view>> Match(std::string_view pattern, std::string_view text) {
    const std::vector<std::string_view> pieces = Split(pattern, "{}");
    if (!text.starts_with(pieces[0])) return std::nullopt;
    text.remove_prefix(pieces[0].size());
    std::vector<std::string_view> found;
    for (std::size_t i = 1; i < pieces.size(); ++i) {
        const bool isLast = i + 1 == pieces.size();
        const std::size_t end =
            isLast && text.ends_with(pieces[i]) ? text.size() - pieces[i].size() : text.find(pieces[i]);
        if (end == text.npos) return std::nullopt;
        found.push_back(text.substr(0, end));
        text.remove_prefix(end + pieces[i].size());
    }
    if (!text.empty()) return std::nullopt;
    return found;
}

} // namespace

std::string InChinese(std::string_view fault) {
    for (const auto& [english, chinese] : sentences) {
        const auto found = Match(english, fault);
        if (!found) continue;
        std::string text;
        const std::vector<std::string_view> pieces = Split(chinese, "{}");
        for (std::size_t i = 0; i < pieces.size(); ++i)
            text.append(pieces[i]).append(i < found->size() ? InChinese((*found)[i]) : "");
        return text;
    }
    return std::string(fault);
}
