#include "game/editor/dialogs/EditorConvertWindow.h"

#include "engine/base/Log.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/tools/LevelConvert.h"

COMPONENT(EditorConvertWindow);

static void Convert(Conversion (*convert)(), const char* what) {
    const Conversion done = convert();
    for (const std::string& fault : done.faults) LogError("{}", fault);
    SimpleInfoTipWindow::Open(fmt::format("新的{}生成完毕，数量：{}", what, done.listed) +
                              (done.faults.empty() ? "" : fmt::format("，有问题：{}", done.faults.size())));
}

void EditorConvertWindow::OnStarted() {
    OnClick(mButtonClose, {this, [] { PanelHelper::Close("EditorConvertWindow"); }});
    if (!EditorModeSwitch::IsEditorMode) return; // the game's own files are none of its business
    const auto listen = [this](Object* button, Conversion (*convert)()) {
        OnClick(button, {this, [convert] { Convert(convert, "关卡文件"); }});
    };
    listen(mButtonVkr, &LevelConvertToVkr);
    listen(mButtonWq, &LevelConvertToWq);
    listen(mButtonWanderlore, &LevelConvertToWanderlore);
    OnClick(mButtonZpx, {this, [this] {
                             Convert(&GuideConvertToZpx, " 引导文件 ");
                             CallLater(2, {this, [] { Convert(&LevelConvertToZpx, "关卡文件"); }});
                         }});
}
