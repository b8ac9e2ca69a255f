require "lobby/BasePage"
require "lobby/SharedPart"

-- What the lobby asks its scripts. The game calls these functions by name.
LobbyMainLua = {}

function LobbyMainLua.Start()
    DebugCommands.Register()
    ZTWorldData.TimeRefresh()                   -- a new level is there before anything is said about the fleet
    Missions.Load()
    Turns.Take("Name", BasePage.AskName)
    Turns.Take("Errands", Quests.Tell)
    SharedPart.Begin()
    if Fleets.isRefitDue then Fleets.Refit() end
end

-- Schools and harbours give bonuses for good, the workshop's stores for some hours.
ZTWorldData2.listeners[LobbyMainLua] = function(event, _, category)
    if event == "OnPermissionAdd" or event == "OnStateChange" and category == "PlayerVar" then Sides.Recount() end
    Fleets.isRefitDue = Fleets.isRefitDue or event == "OnPermissionAdd"
end

-- After a lost line or a refused change, all data were read anew.
function LobbyMainLua.OnGameLoginFinish() LobbyScreenController.frame.isStale = true end

-- Shows a page above the first one.
function GoTo(page, label, data) LobbyPageManager.instance:Show(page, label or "", data) end

-- What the player chose after a battle, as the result screen calls it. A lesson may wait for what a new victory brings: then he goes on to that.
function LobbyMainLua.AfterBattle(choice, mission)
    local kind = mission.missionType
    local lesson = kind == "" and mission.id == Missions.Passed() and Missions.Win(Missions.Find(mission.id)).guideStage or ""
    local way = ({
        Continue = { "StarMap" },
        Again = kind == "" and { "Mission", "", mission.id } or { "StarMap" },
        Fleet = { "Fleet", "Main", 1 },
        Stars = { "UnitEditor", Fleets.FindStar() },
        LevelUp = { "Ships" },
        Chests = { "Shop" },
        Technology = { "Technology" },
    })[choice]
    if way then
        Turns.Take("Way", function()
            local page = choice == "Continue" and Lessons.PageOf(lesson)
            if not page then return GoTo(table.unpack(way)) end
            local ship = Fleets.Find(ShipStars.IsNeeded) or Fleets.Find(function() return true end)
            GoTo(page, "", page == "UnitEditor" and ship or nil)
        end)
    end
    if choice == "Refit" then
        Turns.Take("Window", function()
            Turns.Take("Advice", nil)
            ZTMsgBoxFleetSuggest.ShowAll()
        end)
    elseif kind == "Arena" and choice == "Continue" or kind ~= "" and choice == "Again" then
        Turns.Take("Window", _G[kind].Show)
    end
end

-- What lies about and would make the fleet stronger, by the names of the choices above.
function LobbyMainLua.Unused(mission)
    local unused = Fleets.FindStar() and { "Stars" } or {}
    if Fleets.HasRoom() then unused[#unused + 1] = "Fleet" end
    local isTask = Settlement.Help(mission) ~= nil      -- no chest digs ore
    if not isTask and BasePage.HasShop() and BasePage.ChestsWaiting() > 0 then unused[#unused + 1] = "Chests" end
    if BasePage.HasTechnology() and BasePage.StepsWaiting() > 0 then unused[#unused + 1] = "Technology" end
    if ZTMsgBoxFleetSuggest.HasParts() then unused[#unused + 1] = "Refit" end
    return table.concat(unused, ",")
end
