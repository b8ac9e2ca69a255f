-- The rules of fleets, and where they are kept. The fleet editor calls these functions by name.
ZTFleetUseEditorUIEventFunction = {}
local Editor = ZTFleetUseEditorUIEventFunction

function Editor.Init(kind, id)
    Editor.Free()       -- what was just changed is not stored yet
    Editor.state = Fleets.State(kind, id)
    Session.fleet = Fleets.Get(kind, id)
    Editor.isChanged, Editor.isMoved = false, false     -- since the last push, and since it was opened
    Editor.hasJoined, Editor.before = false, {}         -- a ship that did not fly with it then
    for _, id in pairs(Session.fleet) do Editor.before[id] = true end
end

function Editor.Free()
    if not Session.fleet then return end
    Editor.FleetPush()
    Session.fleet = nil
end

function Editor.IsValid() return Session.fleet ~= nil end

function Editor.GetInUseSource(kind, place)
    local id = Session.fleet and Session.fleet[place] or 0
    return id > 0 and ZTWorldData.player.sourceList:GetCustomUnitSource(id) or nil
end

local function count()
    local ships = 0
    for _, id in ipairs(Session.fleet) do if id > 0 then ships = ships + 1 end end
    return ships
end

function Editor.IsInUse(ship)
    if ship.type ~= GenericType.CustomUnit then return false end
    for _, id in ipairs(Session.fleet or Fleets.Get()) do
        if id == ship.id then return true end
    end
    return false
end

-- There is only one fleet.
function Editor.IsInOtherUse() return false end

-- Nil allows it; anything else is the reason why not.
function Editor.DragCheck(ship)
    if ship.type ~= GenericType.CustomUnit then return VaelLocalization.GetUI("Lobby", "FleetOnlyShips") end
end

function Editor.DropCheck(toList, kind, place, ship)
    if toList and Editor.IsInUse(ship) and count() == 1 then return VaelLocalization.GetUI("Lobby", "LastShip") end
end

function Editor.SetUse(kind, place, ship)
    Session.fleet[place] = ship.id
    Editor.isChanged, Editor.isMoved = true, true
    Editor.hasJoined = Editor.hasJoined or not Editor.before[ship.id]
end

function Editor.SetUnuse(kind, place)
    Session.fleet[place] = 0
    Editor.isChanged = true
end

function Editor.FleetPush()
    if not Editor.isChanged then return end
    Editor.isChanged = false
    DataAPI.PlayerStates_Set(Fleets.Order(Editor.state, Session.fleet))
end

function Editor.GetCustomUnits()
    local ships = {}
    for _, id in ipairs(Session.fleet or Fleets.Get()) do
        if id > 0 then ships[#ships + 1] = id end
    end
    return ships
end

-- A ship of a fleet must not be taken apart.
function ZTWorldData2.IsCustomUnitInUse(id)
    for _, used in ipairs(Fleets.Get()) do
        if used == id then return true end
    end
    return false
end
