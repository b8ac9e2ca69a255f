require "lobby/BasePage"
require "lobby/SharedPart"

-- What the lobby asks its scripts. The game calls these functions by name.
LobbyMainLua = {}

-- Where the player goes when the lobby opens: { page, label, data }. Whoever sends him home sets it.
LobbyMainLua.next = nil

function LobbyMainLua.Start()
    DebugCommands.Register()
    ZTWorldData.TimeRefresh()                   -- a new level is there before anything is said about the fleet
    Fleets.isAdvised = false
    Missions.Load()
    Quests.Tell(true)
    SharedPart.Begin()
    ZTWorldData.vars:ResetTimeLimitedVars()     -- help for the fleet that is over
end

-- Schools and harbours give bonuses for good, the workshop's stores for some hours.
ZTWorldData2.listeners[LobbyMainLua] = function(event, _, category)
    if event == "OnPermissionAdd" or event == "OnStateChange" and category == "PlayerVar" then Sides.Recount() end
end

-- After a lost line or a refused change, all data were read anew.
function LobbyMainLua.OnGameLoginFinish() LobbyScreenController.frame.isStale = true end

-- Shows a page above the first one.
function GoTo(page, label, data) LobbyPageManager.instance:Show(page, label or "", data) end

-- What the player chose after a battle, as the result screen calls it. The first victories bring parts that want to be built in.
function LobbyMainLua.AfterBattle(choice, mission)
    local isCampaign = mission.missionType == ""
    local ship = 0
    for _, id in ipairs(Fleets.Get()) do ship = ship > 0 and ship or id end
    local yard = { "UnitEditor", "", ship }

    -- The first victory brings a part for the yard, the second one a chest, to which the base leads.
    local onward, isNewest = { "StarMap" }, isCampaign and mission.id == Missions.Passed()
    if isNewest and mission.id == 1 and ship > 0 then onward = yard elseif isNewest and mission.id == 2 then onward = nil end
    LobbyMainLua.next = ({
        Continue = mission.missionType == "Arena" and { "StarMap", "Arena" } or onward,
        Again = isCampaign and { "Mission", "", mission.id } or { "StarMap", mission.missionType },
        Fleet = { "Fleet", "Main", 1 },
        LevelUp = { "Ships" },
        Chests = { "Shop" },
        Technology = { "Technology" },
    })[choice]
    BasePage.isAsked = choice == "Refit"
end

-- What lies about and would make the fleet stronger, by the names of the choices above.
function LobbyMainLua.Unused()
    local unused = Fleets.HasRoom() and { "Fleet" } or {}
    if BasePage.HasShop() and BasePage.ChestsWaiting() > 0 then unused[#unused + 1] = "Chests" end
    if BasePage.HasTechnology() and BasePage.StepsWaiting() > 0 then unused[#unused + 1] = "Technology" end
    if ZTMsgBoxFleetSuggest.HasParts() then unused[#unused + 1] = "Refit" end
    return table.concat(unused, ",")
end
