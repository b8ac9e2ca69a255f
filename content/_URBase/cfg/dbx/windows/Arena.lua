-- The arena on the star map: five ships against five, for a place that pays for each week. Template: GUI/MessageBox/MessageBoxArena.
require "lobby/View"
require "rewards/RewardCells"

Arena = {}

local pale = VaelColor.HexStrToColor("ffa090ff")

local function word(key, ...) return VaelLocalization.FormatUI("Arena", key, ...) end

-- Whoever has never been there is told of it.
function Arena.Waiting() return ArenaRecord.own.isNew and 1 or 0 end

function Arena.ShowPoint(row, point)
    Missions.ShowPoint(row, point, Colors.red, Arena.Show)
end

function Arena.Show() View.Open("MessageBoxArena", Arena.Fill) end

function Arena.Fill(view, box)
    local record = ArenaRecord.own
    local rival, place, count = record.rival, record.place, ArenaRecord.rivals.Count
    view:Text("Box/Places/Place", place > 0 and word("Place", place, count) or word("NoPlace"))
    view:Text("Box/Places/PayText", place > 0 and word("Pay") or word("PayOf", count))
    RewardCells.Show(view, "Box/Places/Pay", RewardFactory.CreateByArray(ArenaRecord.GetPay(place > 0 and place or count)))

    local name = VaelLocalization.GetScene("Mission", rival.name)
    view:Text("Box/Places/Rival/Text", place == 1 and word("Last", name) or word("Next", rival.id, name))
    local enemy, score = Missions.Enemy(rival), 0
    view:List("Box/Places/Rival/Ships", TableOf(rival.fleetCreator.units), function(cell, ship)
        score = score + enemy:GetPrefabUnitSource(ship.name, Missions.LevelOf(rival, ship.level, ship.star)).score
        cell:Picture("", "GUI/UnitIcon", PrefabUnitDefine.GetMainFrameName(ship.name))
        cell:Color("", pale)
    end)
    view:Text("Box/Places/Rival/Score", word("Score", Amount(math.floor(score / 100 + 0.5) * 100)))       -- their parts differ a little each time

    Arena.ShowShips(view)
    local free, price = record.freeBattles, record.price
    view:Text("Box/Battle/Left", free > 0 and word("Free", free) or word(price >= 0 and "Extra" or "Over"))
    view:Enable("Box/Battle/Fight", price >= 0)
    view:Text("Box/Battle/Fight/Cost", price > 0 and Arena.Price(price).iconPrefix .. " " .. price or "")
    view:OnTap("Box/Battle/Fight", function()
        if ArenaRecord.own.price ~= price then return Arena.Fill(view, box) end     -- a new day has begun meanwhile
        Arena.Fight(box, rival, price)
    end)
end

function Arena.Price(bills) return AmountChange.Create(AmountClazz.Account, "Bill", bills) end

local function placeOf(ships, id)
    for place, other in ipairs(ships) do
        if other == id then return place end
    end
end

-- Until the player chooses others: his fleet as it flies, and the strongest of the rest that may fly with it.
function Arena.Ships()
    local chosen = Arena.Remembered()
    if chosen then return chosen end
    local fleet = Fleets.Get()
    for _, ship in ipairs(SortBy(TableOf(ZTWorldData.customUnits.all), function(ship) return -ship:GetScore() end)) do fleet[#fleet + 1] = ship.id end
    local ships = {}
    for _, id in ipairs(fleet) do
        if id > 0 and #ships < ArenaRecord.MostShips and not placeOf(ships, id)
            and Arena.Tons(ships) + ArenaRecord.GetTonnage(ZTWorldData.customUnits:Get(id)) <= ArenaRecord.tonnageLimit then
            ships[#ships + 1] = id
        end
    end
    return ships
end

local function sum(ships, worth)
    local all = 0
    for _, id in ipairs(ships) do all = all + worth(ZTWorldData.customUnits:Get(id)) end
    return all
end

function Arena.Tons(ships) return sum(ships, ArenaRecord.GetTonnage) end
function Arena.Score(ships) return sum(ships, function(ship) return ship:GetScore() end) end

function Arena.ShowShips(view)
    local ships, all = Arena.Ships(), SortBy(TableOf(ZTWorldData.customUnits.all), function(ship) return ship.id end)
    view:Text("Box/Places/Yours", word("Yours", #ships, ArenaRecord.MostShips, Arena.Tons(ships), ArenaRecord.tonnageNeeded, ArenaRecord.tonnageLimit))
    view:Text("Box/Places/Score", word("Score", Amount(Arena.Score(ships))))
    view:List("Box/Ships", all, function(cell, ship)
        cell:Picture("Icon", "GUI/UnitIcon", ship:GetMainFrameName())
        cell:Text("Text", word("Tons", ArenaRecord.GetTonnage(ship)))
        cell:Show("On", placeOf(ships, ship.id) ~= nil)
        cell:OnTap("", function()
            local place, tons = placeOf(ships, ship.id), Arena.Tons(ships) + ArenaRecord.GetTonnage(ship)
            if place then
                table.remove(ships, place)
            elseif #ships == ArenaRecord.MostShips then
                return VaelPopupTextWindow.ShowBeside(word("TooMany"), cell.object.rect)
            elseif tons > ArenaRecord.tonnageLimit then
                return VaelPopupTextWindow.ShowBeside(word("TooHeavy", tons, ArenaRecord.tonnageLimit), cell.object.rect)
            else
                ships[#ships + 1] = ship.id
            end
            Arena.Remember(ships)
            Arena.ShowShips(view)
        end)
    end)
end

-- Which ships go is remembered on this computer, for each player.
local function notes() return "Arena-" .. DataUser.instance.id end

-- Nil for whoever has never chosen, or has sold all of them.
function Arena.Remembered()
    local ships, text = {}, DataFields.Load(notes()):GetStr("ships", "")
    for id in text:gmatch("%d+") do
        id = math.tointeger(tonumber(id))
        if ZTWorldData.customUnits:Has(id) then ships[#ships + 1] = id end
    end
    return (#ships > 0 or text == "none") and ships or nil
end

function Arena.Remember(ships)
    local fields = DataFields.Load(notes())
    fields:Set("ships", #ships > 0 and table.concat(ships, ",") or "none")
    fields:Save()
end

function Arena.Fight(box, rival, price)
    local ships = Arena.Ships()
    local tons = Arena.Tons(ships)
    if tons < ArenaRecord.tonnageNeeded then return VaelMsgScrollManager.ShowMsg(word("TooLight", tons, ArenaRecord.tonnageNeeded)) end

    -- A new ship has the number of one that was sold, and may be heavier.
    if tons > ArenaRecord.tonnageLimit then return VaelMsgScrollManager.ShowMsg(word("TooHeavy", tons, ArenaRecord.tonnageLimit)) end
    local cost = Arena.Price(price)
    if not cost:CheckBalance() then return VaelMsgScrollManager.ShowMsg(cost.balanceNoEnoughMsg) end
    box:Exit(ModalDialogExitCode.Close)
    Battle.Begin(rival, ships, false, function()
        return Offer.Open(rival.missionType, rival.name, function(body)
            return (price == 0 or cost:AS_Cost(body)) and Offer.PayAll(body, "Battle", Stores.BattleCosts())
        end, rival.name)
    end)
end
