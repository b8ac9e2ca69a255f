-- What the lobby asks its scripts. The game calls these functions by name.
LobbyMainLua = {}

-- Where the player goes when the lobby opens: { page, label, data }. Whoever sends him home sets it.
LobbyMainLua.next = nil

function LobbyMainLua.Start() Missions.Load() end

-- Shows a page above the first one.
function GoTo(page, label, data) LobbyPageManager.instance:Show(page, label or "", data) end

-- What the player chose after a battle, as the result screen calls it.
function LobbyMainLua.AfterBattle(choice, mission)
    LobbyMainLua.next = ({
        Continue = { "StarMap" },
        Again = { "Mission", "", mission.id },
        LevelUp = { "Ships" },
        Refit = { "UnitEditor", "", Fleets.Get()[1] },
    })[choice]
end
