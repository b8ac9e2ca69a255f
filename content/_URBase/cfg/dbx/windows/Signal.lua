-- Who calls from the star map. The server draws him after a victory. Template: GUI/MessageBox/MessageBoxSignal.
require "lobby/View"
require "windows/Answers"

Signal = {}

function Signal.Waiting()
    local id = ZTWorldData.scStates:GetInt("Signal", false)
    if id == 0 then return nil end
    if InfoIncident.list.Count == 0 then InfoIncident.Init() end
    return TableOf(InfoIncident.list, function(incident) return incident.id == id end)[1]
end

-- What a touch of the signal on the star map does, and how it is called there; nothing hides it.
-- While nobody calls, relics that hold something can be looked at in the same place.
function Signal.OnMap()
    if Signal.Waiting() then return Signal.Show, "Calls" end
    if TableOf(Signal.OwnRelics(), function(relic) return relic.usage end)[1] then return Signal.OpenRelics, "Relics" end
end

-- The same window tells of a caller, or only of relics: fill(view, box) says what.
function Signal.Open(isCalling, fill)
    View.Open("MessageBoxSignal", function(view, box)
        local hasRelics = #Signal.OwnRelics() > 0
        view:Show("Box/Call", isCalling)
        view:Show("Box/Renown", false)
        view:Show("Box/RelicsText", isCalling and hasRelics)
        view:Show("Box/Relics", hasRelics)
        view:Text("Box/Later/Text", isCalling and VaelLocalization.GetUI("Signal", "Later") or VaelLocalization.GetUI("Button", "Close"))
        Signal.ShowRelics(view)
        fill(view, box)
    end)
end

-- With a word about renown where an answer brings some, names it, and has no room of its own for what that is good for.
function Signal.ShowAnswers(view, results, describe)
    local renown = nil
    Answers.Show(view, "Box/Call/Answers", TableOf(results), function(result)
        local answer = describe(result)
        if not answer.note and (#answer.rewards > 1 or #answer.costs > 0) then
            for _, reward in ipairs(answer.rewards) do renown = reward.clazz == RewardClazz.PlayerRenown and reward or renown end
        end
        return answer
    end)
    view:Show("Box/Renown", renown ~= nil)
    if not renown then return end
    local people = VaelLocalization.GetCore("PlayerRenown", renown.name)
    view:Text("Box/Renown", Answers.HasMoreGifts(ZTWorldData.renowns:Get(renown.name))
        and VaelLocalization.FormatUI("Signal", "RenownNote", renown.amount, people)
        or VaelLocalization.FormatUI("Signal", "RenownFull", people))
end

function Signal.OpenRelics()
    Signal.Open(false, function(view) view:Text("Box/Title/Text", VaelLocalization.GetUI("Signal", "Relics")) end)
end

function Signal.Show()
    local incident = Signal.Waiting()
    if incident then Signal.Open(true, function(view, box) Signal.Fill(view, box, incident) end) end
end

function Signal.Fill(view, box, incident)
    local name = incident.name
    view:Text("Box/Title/Text", VaelLocalization.GetScene("SignalName", name))
    view:Picture("Box/Call/Caller/Window/Picture", "GUI/NPCIcon", incident.NPC)
    view:Text("Box/Call/Name", VaelLocalization.GetScene("SignalCaller", name))
    local paid, level = ZTWorldData.scStates:GetStr("Signal"), ZTWorldData.scStates:GetInt("SignalLevel")
    if level == 0 then level = nil end      -- he called before it was written down
    view:Text("Box/Call/Words", paid == "" and Signal.WordsAgain(name) or VaelLocalization.GetScene("SignalWords", name))
    Signal.ShowAnswers(view, incident.result, function(result)
        local text = VaelLocalization.GetScene("SignalAnswer", name .. "_" .. result.value)
        if Signal.IsFight(incident, result) then
            text = text .. "\n" .. VaelLocalization.FormatUI("Signal", "Fight", InfoMission.Get("Signal", incident.missionId).unitLevel)
        end
        return {
            text = text,
            costs = result.value == paid and {} or Answers.Costs(result.consumes, level),
            rewards = Answers.Rewards(result.rewards, level, result.value == paid),
            note = incident.exeMode == "Question" and VaelLocalization.GetUI("Signal", "Unknown") or nil,
            choose = function(answer)
                box:Exit(ModalDialogExitCode.Close)
                if Signal.Waiting() ~= incident then return end     -- answered meanwhile
                local key = name .. "_" .. result.value
                local reply = Signal.WordsAgain(name) and VaelLocalization.GetNullIfNull("SignalReplyAgain", key) or VaelLocalization.GetNullIfNull("SignalReply", key)
                if not ZTWorldData.userState.dialog:Contains("Signal." .. name) then DataAPI.UserState_DialogAdd("Signal." .. name) end
                if result.consumes.Count + result.rewards.Count == 0 then ZTAudioPlayer.PlayOneShot("UIRefuse") end
                Signal.Answer(incident, result, answer.costs, reply)
            end,
        }
    end)
end

-- Whoever has been answered before knows the player.
function Signal.WordsAgain(name)
    return ZTWorldData.userState.dialog:Contains("Signal." .. name) and VaelLocalization.GetNullIfNull("SignalAgain", name) or nil
end

-- Battles are those answers that bring something where somebody calls for help.
function Signal.IsFight(incident, result) return incident.exeMode == "Battle" and result.rewards.Count > 0 end

function Signal.Answer(incident, result, costs, reply)
    local mission = Signal.IsFight(incident, result) and InfoMission.Get("Signal", incident.missionId) or nil
    local function pay() return Answers.Pay("Signal", incident.name, result.value, costs, mission and mission.name) end
    if mission then
        -- A battle that is open already belongs to the answer that opened it.
        if result.value ~= ZTWorldData.scStates:GetStr("Signal") then Offer.unheard = nil end
        costs = table.move(Stores.BattleCosts(), 1, 1, #costs + 1, { table.unpack(costs) })
        local ships = TableOf(Fleets.Get(), function(id) return id > 0 end)
        if #ships == 0 then return GoTo("Fleet", "Main", 1) end
        return Battle.Begin(mission, ships, false, pay)
    end
    StartCoroutine(function()
        local offer = pay()
        if offer then Answers.Take(offer, reply) end
    end)
end

function Signal.Relics()
    return SortBy(TableOf(InfoPlayerCollection.itemDict, function(relic) return relic.category == "Relic" end), function(relic) return relic.sort end)
end

function Signal.OwnRelics()
    return TableOf(Signal.Relics(), function(relic) return ZTWorldData.collections:GetAmount(relic.name) > 0 end)
end

-- How many of them a caller wants to have; 0 where nobody asks for any.
function Signal.Wanted(relic)
    local most = 0
    if InfoIncident.list.Count == 0 then InfoIncident.Init() end
    Each(InfoIncident.list, function(incident)
        for _, result in pairs(incident.result) do
            for _, cost in pairs(result.consumes) do
                if cost.clazz == RewardClazz.PlayerCollection and cost.name == relic.name then most = math.max(most, cost.amount) end
            end
        end
    end)
    return most
end

-- Charts are counted up to what leads to a flagship. Of the others a touch tells the use.
function Signal.ShowRelics(view)
    view:List("Box/Relics", Signal.Relics(), function(row, relic)
        local count = ZTWorldData.collections:GetAmount(relic.name)
        row:Picture("Icon", InfoPlayerCollection.GetIcon(relic.name))
        row:Text("Text", InfoPlayerCollection.GetNameText(relic.name))
        local wanted = Signal.Wanted(relic)
        local isShort = not relic.usage and count < wanted
        local isUsable = relic.usage and count > 0
        row:Text("Count", isShort and VaelLocalization.FormatUI("Signal", "CountOf", count, wanted)
            or isUsable and VaelLocalization.FormatUI("Signal", "Usable", count) or tostring(count))
        row:TextColor("Count", isUsable and Colors.paleGold or Colors.white)
        row:OnTap("", function()
            if isUsable then return Signal.TakeApart(relic, view) end
            VaelPopupTextWindow.ShowBeside(InfoPlayerCollection.GetDescText(relic.name), row.object.rect)
        end)
    end)
end

function Signal.TakeApart(relic, view)
    local gain = VaelLocalization.GetCore("PlayerItem", relic.usageParam)
    Page.Ask(VaelLocalization.FormatUI("Signal", "AskTakeApart", InfoPlayerCollection.GetNameText(relic.name), gain), function()
        StartCoroutine(function()
            local offer = Offer.Open("Relic", relic.name, function(body)
                return ZTWorldData.collections:AS_Cost(PlayerCollectionChange.New(relic.name, 1), body)
            end)
            if not offer then return end
            Answers.Take(offer)
            Signal.ShowRelics(view)
        end)
    end, "TakeApart")
end
