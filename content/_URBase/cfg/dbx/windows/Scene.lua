-- People of the story speak before and after battles, each scene once. Data/Lang/*/Dialog.xml has them all.
Scene = {}

-- Plays what is due at this moment, and calls "over" when the player has heard or skipped it. Gives whether there was anything.
function Scene.Play(condition, mission, over)
    local stage = ZTDialog.Find(condition, mission)
    if not stage then return false end
    if stage.oneTimeOnly then DataAPI.UserState_DialogAdd(stage.name) end
    local window = VaelModalDialogManager.ShowWindow("MessageBoxScene")
    if over then window:SetExitCallback(over) end
    window:GetComponent(ZTMsgBoxScene):Show(stage)
    return true
end

-- The same in a coroutine, which goes on when it is over.
function Scene.Tell(condition, mission)
    local isOver = false
    if Scene.Play(condition, mission, function() isOver = true end) then Until(function() return isOver end) end
end
