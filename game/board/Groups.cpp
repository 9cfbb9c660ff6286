#include "game/board/Groups.h"

#include "game/board/records/ItemTraits.h"

#include <algorithm>

void FindGroups(const std::vector<GroupNode>& nodes, const BoardBorder& border, std::vector<ElementGroup>& groups) {
    for (ElementGroup& group : groups) group.mItemIndices.clear();

    const int height = border.mMaxY - border.mMinY + 2; // one row and column more, so that every cell has neighbours
    const auto getPlace = [&](CellPos cell) {
        return std::size_t((cell.mX - border.mMinX + 1) * height + cell.mY - border.mMinY + 1);
    };
    std::vector<int> nodeAt(std::size_t((border.mMaxX - border.mMinX + 2) * height), -1);
    std::vector<int> leader(nodes.size());
    const auto find = [&](int node) {
        while (leader[std::size_t(node)] != node) node = leader[std::size_t(node)];
        return node;
    };
    for (int i = 0; i < int(nodes.size()); ++i) {
        leader[std::size_t(i)] = i;
        nodeAt[getPlace(nodes[std::size_t(i)].mCell)] = i;
    }
    for (int i = 0; i < int(nodes.size()); ++i) {
        const std::size_t place = getPlace(nodes[std::size_t(i)].mCell);
        for (const std::size_t neighbour : {place - std::size_t(height), place - 1}) { // left, below
            const int other = nodeAt[neighbour];
            if (other < 0 || nodes[std::size_t(other)].mKind != nodes[std::size_t(i)].mKind) continue;
            const int a = find(i), b = find(other);
            leader[std::size_t(std::max(a, b))] = std::min(a, b); // the first node leads
        }
    }

    std::vector<int> groupOf(nodes.size());
    int count = 0;
    for (int i = 0; i < int(nodes.size()); ++i) {
        const int first = find(i);
        if (first == i) groupOf[std::size_t(i)] = count++;
        if (int(groups.size()) < count) groups.emplace_back();
        groups[std::size_t(groupOf[std::size_t(first)])].mItemIndices.push_back(nodes[std::size_t(i)].mItemIndex);
    }
}

std::vector<GroupNode> GetTapNodes(const Board& board, bool includeFalling) {
    std::vector<GroupNode> nodes;
    board.ForEachItem([&](const ItemData& item) {
        const bool isCube = item.mItemType == EItemType::cube;
        const bool isBooster = item.mItemType >= EItemType::rocket && item.mItemType <= EItemType::colorBall;
        if (!isCube && !(isBooster && item.mCanGroup)) return;
        if (item.mIsMoving && !includeFalling) return;
        if (board.GetCell(item.mX, item.mY)->IsCovered()) return;
        const GroupKind cubeKind = IsRealColor(item.mColor) ? GroupKind(item.mColor) : GroupKind::none;
        nodes.push_back({item.mIndex, {item.mX, item.mY}, isCube ? cubeKind : GroupKind::prop});
    });
    return nodes;
}

bool HasTapGroup(const Board& board) {
    std::vector<GroupNode> nodes = GetTapNodes(board, true);
    std::erase_if(nodes, [](const GroupNode& node) { return node.mKind == GroupKind::prop; });
    std::vector<ElementGroup> groups;
    FindGroups(nodes, board.mBorder, groups);
    const auto hasNoChains = [&](int index) {
        const ItemData& item = *board.GetItemData(index);
        return board.GetCell(item.mX, item.mY)->mChains <= 0;
    };
    return std::ranges::any_of(groups, [&](const ElementGroup& group) {
        return group.mItemIndices.size() > 1 && std::ranges::any_of(group.mItemIndices, hasNoChains);
    });
}

std::vector<std::vector<int>> FindPartGroups(const Board& board, EItemType kind) {
    std::vector<GroupNode> nodes;
    std::vector<std::vector<int>> parts;
    board.ForEachItem([&](const ItemData& item) {
        if (item.mItemType != kind) return;
        const CellData* const cell = board.GetCell(item.mX, item.mY);
        if (cell->IsCovered() || cell->mChains > 0) parts.push_back({item.mIndex});
        else nodes.push_back({item.mIndex, {item.mX, item.mY}, GroupKind::others});
    });
    std::vector<ElementGroup> groups;
    FindGroups(nodes, board.mBorder, groups);
    for (ElementGroup& group : groups) parts.push_back(std::move(group.mItemIndices));
    return parts;
}
