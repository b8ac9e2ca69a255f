-- The workshop's stores: what helps the fleet for a while, and how the crews feel. Template: GUI/Page/Stores.
require "lobby/Page"
require "windows/Answers"

StoresPage = Class("StoresPage", Page)

local function word(key, ...) return VaelLocalization.FormatUI("Stores", key, ...) end

function StoresPage:Refresh()
    local view = self.view
    view:Show("Morale", true, function()
        local morale, most = Stores.Morale(), Stores.MostMorale()
        view:Text("Morale/Value", ("%d / %d"):format(morale, most))
        view:Fill("Morale/Bar", morale / most)
        view:At("Morale/Step").rect.anchoredPosition = Vector2(952 * (Stores.LeastMorale() / most - 0.5), -106)
        view:Text("Morale/Note", word("MoraleNote", Stores.LeastMorale(), math.floor(ConfigMisc._.MoraleValueMax.value)))
    end)
    self.running = {}
    view:List("Rows", Forge.Shown("Stores"), function(row, formula) self:ShowRow(row, formula) end)
    view:List("Schools", { "Skill", "Turret" }, function(cell, school) self:ShowSchool(cell, school) end)
    self:ShowTime()
end

-- What the whole fleet learns for good.
function StoresPage:ShowSchool(cell, school)
    local permission = School.GetPermission(school)
    local learned = ZTWorldData.permissions:GetAmount(permission)
    local price = School.GetPrice(school, learned)
    local cost = AmountChange.Create(AmountClazz.Account, "Money", price)
    cell.object.name = school
    cell:Picture("Icon", "icons", school == "Skill" and "skill" or "gun")
    cell:Text("Text", word(school .. "School"))
    cell:Text("Gain", word(school .. "Gain", learned))
    cell:Text("Learn/Words", price >= 0 and word("Learn", School.GetNext(learned), cost:ToString(VaelAmount.Format.ThousandSeparated)) or word("Learned"))
    cell:Enable("Learn", price >= 0)
    cell:OnTap("Learn", function()
        if self:IsTwice() then return end       -- the next lesson costs more
        if not cost:CheckBalance() then return VaelMsgScrollManager.ShowMsg(cost.balanceNoEnoughMsg) end
        if StoresPage.IsInMail(permission) then return VaelMsgScrollManager.ShowMsg(word("LessonInMail")) end
        StartCoroutine(function()
            local offer = Offer.Open("School", school, function(body) return cost:AS_Cost(body) end)
            if not offer then return end
            Offer.Claim(offer)
            ZTAudioPlayer.PlayOneShot("LevelUp")
            if not IsGone(cell.object) then self:ShowSchool(cell, school) end
        end)
    end)
end

-- Whether the last lesson waits in a letter: it is paid for, but the line broke before the answer came.
function StoresPage.IsInMail(permission)
    for _, mail in pairs(ZTWorldData.mails.list) do
        if not mail.claim and #TableOf(mail.attachments, function(gift) return gift.name == permission end) > 0 then return true end
    end
    return false
end

function StoresPage:ShowRow(row, formula)
    local left, isMorale, isOpen = Stores.SecondsLeft(formula), Stores.IsRest(formula), Forge.CanMake(formula)
    if left then self.running[row] = formula end
    row.object.name = formula.name
    row:Show("Glow", left ~= nil)
    row:Show("Now", left ~= nil)
    row:Show("Make", left == nil and isOpen)
    row:Show("Closed", left == nil and not isOpen)
    row:Text("Closed/Text", Forge.Condition(formula))
    row:Color("", left and Colors.green or Colors.grey)
    row:Color("Frame", left and Colors.green or Colors.grey)
    row:Picture("Icon", "GUI/ForgeIcon", Stores.Icon(formula))
    row:Text("Text", Stores.Name(formula))
    row:Text("Gain", isMorale and word("Morale", Stores.MoraleAfter(formula)) or Stores.Gain(formula))
    row:Text("Note", left and word("Now") or isMorale and word("Battles", Stores.Battles(Stores.MoraleAfter(formula))) or StoresPage.NoteOn(formula))

    local costs, price = Forge.Costs(formula), {}
    for i, cost in ipairs(TableOf(costs)) do price[i] = cost:StateText(true, VaelAmount.Format.ThousandSeparated, false) end
    row:Text("Make/Price", #price > 0 and table.concat(price, "  ") or "0")
    row:TextColor("Make/Price", costs.isAllBalanceEnoughOrHasPickable and Colors.white or Colors.unpaid)
    row:OnTap("Make", function() self:Make(row, formula) end)
end

-- What it would put an end to.
function StoresPage.RivalOf(formula)
    for _, other in ipairs(Forge.Rivals(formula)) do
        if Stores.SecondsLeft(other) then return other end
    end
end

function StoresPage.NoteOn(formula)
    local rival = StoresPage.RivalOf(formula)
    if rival then return word("Ends", Stores.Name(rival)) end
    local time = Stores.Duration(formula)
    return time > 0 and word("Lasts", TimeUtils.DurationShort2Word(time // 86400, time // 3600 % 24, time // 60 % 60, time % 60)) or ""
end

function StoresPage:Make(row, formula)
    local costs = Forge.Costs(formula)
    local isPaid, why = costs:CheckBalanceOrHasPickable()
    local isFull, note = Stores.IsFull(formula)
    if isFull then isPaid, why = false, note end
    if not isPaid then
        ZTAudioPlayer.PlayOneShot("UIError")
        return VaelPopupTextWindow.ShowBeside(why, row:At("Make").rect)
    end
    local function make()
        StartCoroutine(function()
            local rewards = Forge.Make(formula, costs)
            if not rewards then return end
            ZTAudioPlayer.PlayOneShot("ForgeDone")
            if rewards.Count > 0 then Code2Lua.MessageBoxRewardShow.ShowRewards(rewards) end
            if not IsGone(row.object) then row:Swell("Icon", 1.3) end
        end)
    end
    local rival = StoresPage.RivalOf(formula)
    if not rival then return Answers.Pick(costs, make) end
    Page.Ask(word("AskEnds", Stores.Name(rival), Stores.Name(formula)), function() Answers.Pick(costs, make) end)
end

function StoresPage:Update()
    Page.Update(self)
    local second = math.floor(EngineBridge.EngineTime.unscaledTime)
    if second == self.second then return end
    self.second = second
    self:ShowTime()
end

function StoresPage:ShowTime()
    for row, formula in pairs(self.running) do
        local left = Stores.SecondsLeft(formula)
        if not left then
            self.isStale = true
            return
        end
        row:Text("Now/Time", Stores.Time(left))
        row:Fill("Now/Left", left / Stores.Duration(formula))
    end
end
