-- People of the story speak before and after battles, each scene once. Data/Lang/*/Dialog.xml has them all.
require "lobby/View"

Scene = {}

-- Plays what is due at this moment, and calls "over" when the player has heard or skipped it. Gives whether there was anything.
function Scene.Play(condition, mission, over) return Scene.Show(ZTDialog.Find(condition, mission), over) end

function Scene.Show(stage, over)
    if not stage then return false end
    if stage.oneTimeOnly then DataAPI.UserState_DialogAdd(stage.name) end
    View.Open("MessageBoxScene", function(_, window)
        if over then window:SetExitCallback(over) end
        local scene = window:GetComponent(ZTMsgBoxScene)
        scene:SetCrew(Scene.Crew())
        scene:Show(stage)
    end)
    return true
end

-- The same for the scene that a table names; empty for none.
function Scene.PlayNamed(name, over)
    local stage = name ~= "" and ZTDialog.Get(name)
    return stage and not (stage.oneTimeOnly and ZTWorldData.userState.dialog:Contains(stage.name)) and Scene.Show(stage, over)
end

-- The captains of the fleet: those who command, then those who sit beside them.
function Scene.Crew()
    local captains, others = {}, {}
    for _, id in ipairs(Fleets.Get()) do
        local ship = id > 0 and ZTWorldData.player.sourceList:GetCustomUnitSource(id).unit
        for _, captain in pairs(ship and ship.moduleHeros or {}) do
            local seats = captain == ship.heroCaptain and captains or others
            seats[#seats + 1] = captain.sceneObject.name
        end
    end
    return table.move(others, 1, #others, #captains + 1, captains)
end

-- The same in a coroutine, which goes on when it is over.
function Scene.Tell(condition, mission)
    local isOver = false
    if Scene.Play(condition, mission, function() isOver = true end) then Until(function() return isOver end) end
end
