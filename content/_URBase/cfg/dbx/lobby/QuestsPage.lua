-- What the adjutant asks for today and this week. Template: GUI/Page/Quests.
require "lobby/Page"
require "rewards/RewardCells"

QuestsPage = Class("QuestsPage", Page)

local icons = {
    Win = "mission", Whole = "shield", Ship = "crosshair", Craft = "hangar", Card = "skill", Tower = "building", Ore = "mine", Level = "upgrade",
    Chest = "chest-part", Scrap = "resolve", Income = "credits", Call = "person", Harbour = "shop", Star = "star", Metal = "metal",
}

-- Where they are run, if not on the star map.
local ways = { Level = "Ships", Star = "Ships", Chest = "Shop", Scrap = "Parts", Metal = "Parts", Income = "Base" }

local function word(key, ...) return VaelLocalization.FormatUI("Quest", key, ...) end

function QuestsPage:Begin()
    self.view:OnTap("Head/Tasks", QuestsPage.ShowTasks)
end

function QuestsPage:Refresh()
    local isAny = false
    for _, period in ipairs { "Day", "Week" } do
        self.view:List(period .. "Rows", Quests.Of(period), function(row, quest)
            self:ShowRow(row, quest)
            isAny = isAny or not quest.isTaken
        end)
    end
    self.view:Text("Brief/Text", word(Quests.Waiting() > 0 and "Waiting" or isAny and "Brief" or "AllDone"))
    self:ShowTime()
end

function QuestsPage:ShowRow(row, quest)
    -- Of several things that it asks for the row tells what is missing.
    local missing = TableOf(quest.costs, function(cost) return not cost.isBalanceEnoughOrHasPickable end)[1]
    local info, cost = quest.info, missing or quest.costs[1]
    local canTake = quest.isReady or (cost ~= nil and not missing and not quest.isTaken)
    local has, needs = quest.done, info.count
    if cost then has, needs = cost.isNeedPick and 0 or cost.balance, cost.amount end
    row.object.name = info.quest
    row:Picture("Icon", "icons", icons[info.quest])
    row:Color("Icon", quest.isTaken and Colors.grey or Colors.blue)
    row:Text("Text", word(info.quest))
    row:TextColor("Text", quest.isTaken and Colors.dim or Colors.white)
    row:Show("On", quest.isReady)
    row:Show("Take", canTake)
    row:Text("Take/Text", cost and word("Give", cost.amount) or word("Take"))
    row:Show("Taken", quest.isTaken)
    row:Show("Bar", not canTake and not quest.isTaken)
    row:Fill("Bar", has / needs)
    row:Text("Bar/Text", AmountOf(has, needs))
    row:Show("Gains", not quest.isTaken)
    RewardCells.Show(row, "Gains", Quests.Rewards(quest))
    row:OnTap("Take", function() Quests.Take(quest) end)
    row:OnTap("", function()
        if quest.isReady then return Quests.Take(quest) end
        if quest.isTaken then return end
        if ways[info.quest] == "Shop" then return BasePage.GoToShop() end
        GoTo(ways[info.quest] or "StarMap", "", info.missionId > 0 and info.missionId or nil)
    end)
end

-- What is done over the years, and the day's own task. Of several totals of one thing the next one counts.
function QuestsPage.ShowTasks()
    local tasks, places = {}, {}
    for _, task in pairs(TaskRecord.tasks) do
        local place = places[task.name]
        if not place then
            tasks[#tasks + 1] = task
            places[task.name] = #tasks
        elseif TaskRecord.GetDone(task) >= tasks[place].scheduleTotal then
            tasks[place] = task
        end
    end
    View.Open("MessageBoxTasks", function(window) window:List("Box/Tasks", tasks, QuestsPage.ShowTask) end)
end

function QuestsPage.ShowTask(row, task)
    local done, total = TaskRecord.GetDone(task), task.scheduleTotal
    local isDone = done >= total
    row.object.name = task.name
    row:Picture("Icon", "icons", task.icon)
    row:Color("Icon", isDone and Colors.grey or Colors.blue)
    row:Text("Text", word(task.name))
    row:TextColor("Text", isDone and Colors.dim or Colors.white)
    row:Show("Take", false)
    row:Show("Taken", isDone)
    row:Show("Bar", not isDone)
    row:Fill("Bar", done / total)
    row:Text("Bar/Text", AmountOf(done, total))
    RewardCells.Show(row, "Gains", TaskRecord.GetRewards(task))
end

function QuestsPage:Update()
    Page.Update(self)
    local minute = EngineBridge.EngineTime.unscaledTime // 60
    if minute == self.minute then return end
    self.minute = minute
    self:ShowTime()
end

-- Until the next ones come.
function QuestsPage:ShowTime()
    for period, days in pairs { Day = 1, Week = 7 } do
        local begin = VaelDateTime.DateTimeToTimestamp(ZTWorldData.scStates:Get("Quests." .. period).valueTime)
        local minutes = math.max(1, math.ceil(days * 1440 - (tonumber(VaelNetworkTime.timeTS) - tonumber(begin)) / 60000))
        self.view:Text(period .. "Left", minutes > 2880 and word("Days", minutes // 1440) or word("Left", Fuel.Time(minutes)))
    end
end
