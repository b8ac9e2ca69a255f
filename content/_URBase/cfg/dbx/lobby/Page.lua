-- What the scripted pages of the lobby share. A page shows itself in Refresh, and is asked to whenever what the player owns has changed:
--     MailPage = Class("MailPage", Page)
--     function MailPage:Refresh() self.view:Text("Head/Note", "2 new") end
require "lobby/View"

Page = Class("Page")

function Page:Awake(object)
    self.view = View:New(object)
    self.panel = object:GetComponent("LobbyPagePanel")
    if self.panel then self.panel:RegisterLuaCall(self) end

    local refresh = self.Refresh
    function self.Refresh()
        if self.isOpening then return end       -- one that could not be opened would show half of the page before
        local isWhole = Try(object.name .. " is not whole", refresh, self)
        if self.panel then self.panel:SetWhole(isWhole) end
    end
    self:Begin()
end

-- Once, before the page is first shown.
function Page:Begin() end

function Page:Show(label, data)
    ZTWorldData2.listeners[self] = function() self.isStale = true end
    self.isOpening = true
    self:Open(label, data)
    self.isOpening = false
    self:Refresh()
end

-- Each time when the page comes into sight.
function Page:Open(label, data) end

function Page:Refresh() end

-- A request changes several things at once: they are shown together.
function Page:Update()
    if not self.isStale then return end
    self.isStale = false
    self:Refresh()
end

function Page:RestoreSubWindow() self.panel:ShowPageGoBackButton() end

function Page:Hide()
    ZTWorldData2.listeners[self] = nil
    self:Close()
end

-- When the page goes out of sight: what was only changed here is sent now.
function Page:Close() end

function Page:OnDestroy() ZTWorldData2.listeners[self] = nil end

-- Whoever presses twice in a moment meant it once. For buttons that do the next thing with the same place on the screen.
-- deed: what may be done again at once, but not followed by another.
function Page:IsTwice(deed)
    local now = EngineBridge.EngineTime.unscaledTime
    local isTwice = now < (self.pressable or 0) and (not deed or deed ~= self.deed)
    if not isTwice then self.pressable, self.deed = now + 0.6, deed end
    return isTwice
end

-- A price within a sentence: "13,000 credits".
function Page.Price(cost) return Amount(cost.amount) .. " " .. cost.nameText:lower() end

-- The same of a list, which may be empty.
function Page.Prices(costs)
    local words
    for _, cost in pairs(costs.amountChanges) do
        words = words and VaelLocalization.FormatDefault("Listed", words, Page.Price(cost)) or Page.Price(cost)
    end
    return words or Page.Price(AmountChange.Create(AmountClazz.Account, "Money", 0))
end

-- Asks before something that can't be taken back. The word on the button is "Yes" if none is named.
function Page.Ask(question, yes, word)
    VaelModalDialogManager.ShowWindow_MessageBoxYesNo():ShowMsgWithText(question):ShowYes(word or "Yes"):ShowNo("Cancel")
        :SetExitCallback(ModalDialogExitCode.Yes, yes)
end
