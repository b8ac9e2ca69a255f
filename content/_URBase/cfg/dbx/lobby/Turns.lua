-- Who speaks to the player by himself hands in his turn:
--     Turns.Take("Scene", function() Scene.Play(ZTDialogCondition.MissionPrepare, 3) end)
-- and is called when nothing else is on the screen. One who gives false waits for a better moment; of one kind only the last one counts.
Turns = {}

-- The order in which the player hears them.
local order = {
    "Way",          -- he goes where he wanted to go after the battle,
    "Window",       -- and sees what he wanted to see there
    "Victory",      -- won before the game was closed
    "Lesson",       -- of the page
    "Scene",        -- before a mission
    "Name",         -- his crew asks for it
    "Advice",       -- for a stronger fleet
    "Level",        -- which he has reached
    "Errands",      -- those that are done
}

function Turns.Take(kind, speak) Session.turns[kind] = speak end

function Turns.IsFree()
    return LobbyPageManager.CurPage and not (Battle.IsOn() or LobbyPageManager.InSwitching or VaelModalDialogManager.inModel
        or Offer.isAsked or VaelUIGuide.instance and VaelUIGuide.instance.isShown)
end

-- In each frame of the lobby.
function Turns.Update()
    if not Turns.IsFree() then return end
    for _, kind in ipairs(order) do
        local speak = Session.turns[kind]
        Session.turns[kind] = nil
        if speak and speak() ~= false then return end
        Session.turns[kind] = speak
    end
end
