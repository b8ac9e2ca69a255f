-- Longer texts for players, by the name of their page.
WebTextMsgBox = {}

function WebTextMsgBox.ShowMessageBox(page, title)
    VaelModalDialogManager.ShowWindow_MessageBoxOK()
        :ShowLabelWithText(title ~= "" and title or VaelLocalization.GetUI("WebTextTitle", page))
        :ShowMsgWithText(VaelLocalization.GetUI("WebText", page))
end
