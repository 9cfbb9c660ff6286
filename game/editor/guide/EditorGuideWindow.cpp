// Nothing is written to the guide's file before it is saved.
#include "game/editor/guide/EditorGuideWindow.h"

#include "engine/base/File.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/panel/LevelEditorWindow.h"

#include <algorithm>

COMPONENT(EditorGuideWindow);

static std::string GetGuideName() {
    const LevelEditorManager* const editor = LevelEditorManager::GetInstance();
    return LevelFiles::GetGuideName(editor ? editor->mEditorLevelInfo.mId : 0);
}

void EditorGuideWindow::OnStarted() {
    const auto shows = [this](Object* button, Object* panel) {
        OnClick(button, {this, [panel] { panel->SetActive(true); }});
    };
    shows(mButtonSetText, mTextEntryObj);
    shows(mButtonSetPos, mTextPosObj);
    shows(mButtonSetWhite, mWhiteItemObj);
    OnClick(mButtonCancel, {this, [] { PanelHelper::Close("EditorGuideWindow"); }});
    OnClick(mButtonSave, {this, [this] {
                              if (!SaveGuide()) return;
                              PanelHelper::Close("EditorGuideWindow");
                              if (LevelEditorWindow* const panel = LevelEditorWindow::GetInstance()) panel->Refresh();
                          }});
}

void EditorGuideWindow::OnShown() {
    for (Object* const panel : {mTextEntryObj.Get(), mTextPosObj.Get(), mWhiteItemObj.Get()}) panel->SetActive(false);
    LoadGuide();
}

// A damaged guide isn't opened as an empty one: saving that would destroy what is left of it.
void EditorGuideWindow::LoadGuide() {
    mData = GuideInfo();
    const std::string name = GetGuideName();
    if (!std::filesystem::exists(LevelFolder::GetPath(name)))
        return SimpleInfoTipWindow::Open("引导文件不存在：" + name);
    const auto bytes = ReadFile(LevelFolder::GetPath(name));
    if (const auto guide = bytes ? ReadGuideFile(*bytes) : std::nullopt) {
        mData = *guide;
        return;
    }
    SimpleInfoTipWindow::Open("引导文件已损坏：" + name);
    PanelHelper::Close("EditorGuideWindow");
}

bool EditorGuideWindow::SaveGuide() {
    const std::string name = GetGuideName(), bytes = WriteGuideFile(mData);
    const bool isSaved = !bytes.empty() && WriteFile(LevelFolder::GetPath(name), bytes);
    SimpleInfoTipWindow::Open(isSaved ? "保存引导文件成功：" + name
                                      : (bytes.empty() ? "引导文件太大：" : "保存引导文件失败：") + name);
    return isSaved;
}

GuideInfo& EditorGuideWindow::GetGuide(const Component& panel) {
    static GuideInfo none; // for a panel that nobody has opened
    EditorGuideWindow* const window = panel.GetObject().GetAbove<EditorGuideWindow>();
    return window ? window->mData : none;
}

void EditorGuideWindow::ToggleCell(GuideInfo& guide, CellPos cell) {
    const auto lit = std::ranges::find(guide.mCells, cell);
    if (lit == guide.mCells.end()) guide.mCells.push_back(cell);
    else guide.mCells.erase(lit);
}
