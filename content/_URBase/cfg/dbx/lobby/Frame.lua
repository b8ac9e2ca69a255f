-- The bar above all pages. Template: GUI/Pieces/TopBar.
require "lobby/View"

Frame = Class("Frame")

-- Seconds in which the money counts to what it is now.
Frame.counting = 0.6

-- More than that would be too small to read. A touch tells all of it.
Frame.mostDigits = 999999999

function Frame:Awake(object)
    self.view = View:New(object)
    self.view:OnTap("Commander", function() VaelModalDialogManager.ShowWindow("MessageBoxUserInfo") end)
    self.view:OnTap("Money", function()
        local money, note = ZTWorldData.account.money, VaelLocalization.GetUI("Lobby", "MoneyNote")
        self:Explain("Money", money > Frame.mostDigits and Amount(money) .. "\n" .. note or note)
    end)
    self.view:OnTap("Fuel", function() self:Explain("Fuel", Fuel.Note()) end)
    ZTWorldData2.listeners[self] = function() self.isStale = true end
    LobbyScreenController.frame = self
end

function Frame:Start() self:Refresh() end

function Frame:Update()
    local time = EngineBridge.EngineTime.unscaledTime
    if time >= (self.nextMinute or 0) then
        self.nextMinute = time + 60
        Fuel.Refresh()
        ZTWorldData.vars:ResetTimeLimitedVars()     -- help for the fleet that is over
        self.isStale = true
    end
    if self.isStale or self.avatar ~= ZTWorldData.user.avatar then self:Refresh() end
    self:CountMoney(time)
    Turns.Update()
end

function Frame:CountMoney(time)
    local money = ZTWorldData.account.money
    if money ~= self.money then
        self.before, self.money, self.changed = self.shown or money, money, time
    end
    if self.shown == money then return end
    local share = math.min(1, (time - self.changed) / Frame.counting)
    self.shown = math.floor(self.before + (money - self.before) * share + 0.5)
    self.view:Text("Money/Text", self.shown > Frame.mostDigits and VaelAmount.New(self.shown):Abbreviate():ToString() or Amount(self.shown))
end

-- Coins fly from there into the player's purse, while it counts them.
function Frame:FlyCoins(from)
    local purse = self.view:At("Money/Icon")
    for i = 1, 6 do
        local coin = purse:Copy(self.view.object.transform)
        local flight, delay = coin.transform, (i - 1) * 0.06
        flight.position = from.position
        flight.localScale = Vector3(1.4, 1.4, 1)
        EngineBridge.Tween.Scale(flight, 1, 0.45):Delay(delay):Unscaled()
        EngineBridge.Tween.Move(flight, purse.transform.position, 0.45):Delay(delay):Unscaled():Then(function()
            coin:Destroy()
            self.view:Swell("Money/Icon", 1.3)
        end)
    end
end

function Frame:OnDestroy() ZTWorldData2.listeners[self] = nil end

function Frame:Refresh()
    self.isStale = false
    local view, player = self.view, ZTWorldData.playerBase
    self.avatar = ZTWorldData.user.avatar
    view:Picture("Commander/Avatar", ZTUIUtils.LoadUserAvaterIcon(self.avatar))
    view:Text("Commander/Name", self.news or ZTWorldData.user.nickName)
    view:TextColor("Commander/Name", self.news and Colors.paleGold or Colors.white)
    view:Text("Commander/Level", VaelLocalization.FormatUI("Lobby", "ShortLevel", player.level))
    view:Fill("Commander/Experience", player:GetExpLevelUpRate())
    if self.level and player.level > self.level then
        view:Swell("Commander/Level", 2)
        ZTAudioPlayer.PlayOneShot("LevelUp")
        Turns.Take("Level", function() self:TellLevel() end)
    end
    self.level = player.level
    view:TextColor("Fuel/Text", ZTWorldData.playerInfo.fuel < Fuel.Price() and Colors.red or Colors.white)
    view:Text("Fuel/Text", ZTWorldData.playerInfo.fuel .. " / " .. ZTWorldData.playerInfo.maxFuel)
end

-- For some seconds in place of the name, where it covers nothing.
function Frame:TellLevel()
    self.news, self.isStale = VaelLocalization.FormatUI("Battle", "NewLevel", ZTWorldData.playerBase.level), true
    EngineBridge.Tween.After(5, function() self.news, self.isStale = nil, true end):Unscaled()
end

function Frame:Explain(path, words)
    VaelPopupTextWindow.ShowBeside(words, self.view:At(path).rect)
end

-- Pages that are no scripts ask for it.
LobbyScreenController = {}
function LobbyScreenController.ShowDefaulFrameworkUI() LobbyScreenController.frame.view.object.isActive = true end
