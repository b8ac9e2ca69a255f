-- The missions as the star map knows them, and how far the player has come. Points of other types stand in "others".
Missions = { points = {}, others = {} }

function Missions.Load()
    Session.passed = Session.passed or Missions.Passed()
    if #Missions.points > 0 then return end
    InfoStarMapPointListBase.Init(function(points)
        Each(points, function(point)
            local isMission = point.type == "Mission"
            if not point.isOnMap then error("Point " .. point.id .. " has no place on the star map") end
            if isMission and not Missions.Of(point) then error("Point " .. point.id .. " has no mission") end
            table.insert(isMission and Missions.points or Missions.others, point)
        end)
    end)
    SortBy(Missions.points, function(point) return point.id end)
end

-- The highest one that was won.
function Missions.Passed() return ZTWorldData.states:GetInt("MissionPass", false) end

function Missions.IsWon(point) return Missions.Of(point).id <= Missions.Passed() end
function Missions.IsOpen(point) return Missions.IsWon(point) or point == Missions.Next() end

-- Whether the mission that something waits for is won, as the server sees it.
function Missions.IsDue(condition) return Victories.IsOpen(ZTWorldData.states, condition) end

-- Places beside the lane whose condition and flag hold: the mission that was won before they can be seen, and what an answer has left.
-- A point's "openModule" is the script that knows it:
-- ShowPoint(row, point) fills its place on the map, Waiting(point) counts what can be fetched there, IsThere(point) may hide it.
function Missions.Others()
    local memory = ZTWorldData.scStates:GetStr("Places", false)
    return TableOf(Missions.others, function(point)
        local module = Missions.Module(point)
        return Missions.IsDue(point.condition) and point:IsRemembered(memory) and (not module.IsThere or module.IsThere(point))
    end)
end

-- How much can be fetched beside the lane, or wants to be seen there.
function Missions.Waiting()
    local count = 0
    Each(Missions.Others(), function(point) count = count + Missions.Module(point).Waiting(point) end)
    return count
end

-- What there is to do at a place, by its category.
Missions.signs = { Battle = "crosshair", Story = "search", Harbour = "shop" }

function Missions.Module(point)
    require("windows/" .. point.openModule)
    return _G[point.openModule] or error("Nothing opens the point " .. point.id .. ": " .. point.openModule)
end

-- The highest difficulty at which this mission was won; -1 while it was not.
function Missions.Hardest(id) return Victories.Hardest(ZTWorldData.states, id) end

-- What comes next, or the last one when all are won.
function Missions.Next()
    for _, point in ipairs(Missions.points) do
        if not Missions.IsWon(point) then return point end
    end
    return Missions.points[#Missions.points]
end

function Missions.AreAllWon() return Missions.IsWon(Missions.Next()) end

function Missions.Of(point) return InfoMission.Get(math.tointeger(tonumber(point.events[0].execParam))) end

-- What the victory there brings, and where it leads.
function Missions.Win(point) return point.events[0]:GetResult("Win") or InfoStarMapEventResult.New() end

-- From the lower edge of the map, in the middle of the point's own picture.
function Missions.Place(point)
    local x, y = point.position:match("(.+),(.+)")
    return Vector2(tonumber(x), tonumber(y) + 200)
end

function Missions.Name(point) return VaelLocalization.GetScene("Mission", point.title) end

-- Some tell another one once they are won: what came of it all.
function Missions.Story(point)
    local after = Missions.IsWon(point) and VaelLocalization.GetNullIfNull("MissionStory", point.title .. "Won")
    return after or VaelLocalization.GetScene("MissionStory", point.title)
end

function Missions.Find(id)
    for _, point in ipairs(Missions.points) do
        if point.id == id then return point end
    end
end

function Missions.Goal(mission)
    return VaelLocalization.FormatUI("MissionGoal", mission.quest.quest, mission.quest.questParam)
end

-- How long the battle may last: "10 min", or "1:30".
function Missions.Limit(mission)
    local seconds = mission.quest.time
    return seconds % 60 == 0 and Fuel.Time(seconds // 60) or Settlement.Time(seconds)
end

-- Events whose text is a list of ships.
Missions.lists = { Waves = true, Relief = true, Fill = true }

-- Who waits there: { name, unit, count } for each kind of ship, the strongest first, then { group, units, count } for each field of towers or mines.
function Missions.Enemies(mission)
    local ships, kinds, groups, byName = Missions.Enemy(mission), {}, {}, {}
    local function add(name, ...)
        local kind, level, star = byName[name], Missions.LevelOf(mission, ...)
        if not kind then
            if not ships:GetPrefabUnitSource(name) then error(mission.name .. " has a ship that nobody knows: " .. tostring(name)) end
            kind = { name = name, level = level, star = star, count = 0 }
            byName[name], kinds[#kinds + 1] = kind, kind
        end
        kind.count = kind.count + 1
        if level > kind.level then kind.level, kind.star = level, star end      -- the strongest stands for all
    end
    Each(mission.fleetCreator and mission.fleetCreator.units, function(ship)
        if ship then add(ship.name, ship.level, ship.star) end
    end)
    Each(mission.extraEvents, function(event)
        local kind = event.clazz:gsub("%.cs$", "")      -- which only says that no script is meant
        if kind:find("^PrefabUnit") then
            add(event.param:match("^[^,]+"), event.param:match("level=(%d+)"), event.param:match("star=(%d+)"))
        elseif Missions.lists[kind] then
            -- A name, and perhaps its level and stars: "Ember_Scout.5.2".
            for name, level, star in event.param:gmatch("([^,|.]+)%.?(%d*)%.?(%d*)") do add(name, level, star) end
        elseif kind:find("^UnitContainer") then
            local group, define = event.param:match("^([^,]+),([^,]+)")
            local units = TableOf(UnitContainerDefine.Get(define))
            groups[#groups + 1] = { group = group, units = units, count = #units }
        end
    end)

    for _, kind in ipairs(kinds) do
        kind.unit = ships:GetPrefabUnitSource(kind.name, kind.level, kind.star)
        kind.score = kind.unit.score
    end

    -- Parts differ a little each time. So ships that are about equally strong stay in the order in which the mission names them.
    local strongest
    for _, kind in ipairs(SortBy({ table.unpack(kinds) }, function(kind) return -kind.score end)) do
        if not strongest or kind.score < strongest * 0.98 then strongest = kind.score end
        kind.rank = strongest
    end
    SortBy(kinds, function(kind) return -kind.rank end)
    return table.move(groups, 1, #groups, #kinds + 1, kinds)
end

-- A point beside the lane, as most scripts that know one show it.
function Missions.ShowPoint(row, point, color, tap)
    row:Picture("Station", "hulls", point.icon)
    row:Color("Station", color)
    row:Picture("Sign", "icons", Missions.signs[point.category])
    row:Text("Text", Missions.Name(point))
    row:OnTap("", tap)
end

-- Some ships of a mission have a level and stars of their own, as numbers or as the text of an event.
function Missions.LevelOf(mission, level, star)
    level, star = tonumber(level) or 0, tonumber(star) or -1
    return level > 0 and level + mission.raisedBy or mission.enemyLevel, star >= 0 and star or mission.unitStar
end

-- The ships of the other side, for screens. They stay as long as the same mission is looked at: a page is shown anew with each change, and ships that are
-- built anew have other parts. A harder mission is known by its key: it is made anew with each visit.
function Missions.Enemy(mission)
    local side = Missions.enemy
    local isThere = side and side.sourceList and side.sourceList.isLoad     -- a battle lets go of them
    if not isThere or Missions.seen ~= mission.key then
        if isThere then side:ClearSourceList() end
        side = PlayerData.New()     -- it keeps what its ships have given to each other
        side:LoadDefaultComputer(1, mission.faction)
        side:LoadSourceList()
    end
    Missions.enemy, Missions.seen = side, mission.key
    return side.sourceList
end
