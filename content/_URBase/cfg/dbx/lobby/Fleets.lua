-- The fleets of the player: ships by their places, the first one in the middle. They are kept as a text such as "1,0,3"; 0 is a free place.
Fleets = { places = 3 }

function Fleets.State(kind, id) return "Fleet." .. kind .. "." .. id end

local function read(state)
    local ships = {}
    for number in (ZTWorldData.states:GetStr(state, true) or ""):gmatch("%d+") do ships[#ships + 1] = math.tointeger(tonumber(number)) end
    return ships
end

-- The numbers of the ships. Those that are gone leave their place free.
function Fleets.Get(kind, id)
    local ships = read(Fleets.State(kind or "Main", id or 1))
    for place, ship in ipairs(ships) do ships[place] = ZTWorldData.customUnits:Has(ship) and ship or 0 end
    while #ships < Fleets.places do ships[#ships + 1] = 0 end
    return ships
end

-- The change that stores a fleet. Ships of it that can't be built for now have the places that are left.
function Fleets.Order(state, ships)
    local change, order = PlayerStateValueSet.New(state), {}
    local absent = TableOf(read(state), function(ship) return ZTWorldData.customUnits:IsLaidUp(ship) end)
    for place, ship in ipairs(ships) do order[place] = ship > 0 and ship or table.remove(absent, 1) or 0 end
    change.setStr, change.valueStr = true, table.concat(order, ",")
    return change
end

-- Ships that stand in the yard have an open slot now, or other lights.
function Fleets.Refit()
    local ships = ZTWorldData.player.sourceList
    for _, id in pairs(ZTWorldData.customUnits.unitIdList) do ships:RemoveCustomUnits(id) end
    ships:ReloadCustomUnits()
    Fleets.isRefitDue = false
end

-- A place is free, and a ship stays at home.
function Fleets.HasRoom()
    for _, id in ipairs(Fleets.Get()) do
        if id == 0 then return TutorialSystem.HasFreeShip() end
    end
    return false
end

-- What would make the fleet stronger. A new level is there before anything is said about it.
function Fleets.Advise()
    local page = LobbyPageManager.CurPage.name
    if page ~= "Base" and page ~= "Mission" or ZTWorldData.playerBase:GetExpLevelUpRate() == 1 then return false end
    ZTMsgBoxFleetSuggest.CheckAndShow()
end

-- The first of its ships of which something is true.
function Fleets.Find(isTrue)
    for _, ship in ipairs(Fleets.Get()) do
        if ship > 0 and isTrue(ship) then return ship end
    end
end

function Fleets.Has(isTrue) return Fleets.Find(isTrue) ~= nil end

-- Whether a ship could have a star for its hull, or its crew could learn something.
function Fleets.CanImprove() return Fleets.Has(ShipStars.IsPossible) or Fleets.Has(ShipLesson.IsPossible) end

-- Where the next star could be paid, that of a hull before those of other parts: the tab of the yard, and the ship.
function Fleets.FindStar()
    local ship = Fleets.Find(ShipStars.IsPossible)
    if ship then return "MainFrame", ship end
    ship = Fleets.Find(ShipStars.TabOfStar)
    if ship then return ShipStars.TabOfStar(ship), ship end
end

-- Has the units of the next plates stand there, behind the page.
function Fleets.Stage(page, name)
    local stage = page.panel.goWorldObject.transform:Find(name).sceneObject
    GenericUnitGridSourceShow.Setup(stage)
    return stage
end

-- Shows the fleet behind a page, and its names on the plates. Template: GUI/Pieces/FleetPlates.
function Fleets.Show(page, path)
    local view, ships = page.view, ZTWorldData.player.sourceList
    Fleets.Stage(page, "Fleet")
    for place, id in ipairs(Fleets.Get()) do
        local at = path .. "/Place" .. place
        view:Show(at, true, function()
            view:Get(at, GenericUnitGridButton):Show(id > 0 and ships:GetCustomUnitSource(id) or nil, function() page:Refresh() end)
            view:OnTap(at .. "/Free", function() GoTo("Fleet", "Main", 1) end)
        end)
    end
end
