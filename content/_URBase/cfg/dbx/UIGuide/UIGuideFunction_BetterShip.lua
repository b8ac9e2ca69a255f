-- Shows the place in the fleet where a better ship does most.
UIGuideFunction_BetterShip = Class("UIGuideFunction_BetterShip")

function UIGuideFunction_BetterShip:OnFocusCheck(focus)
    local leaving = ZTMsgBoxFleetSuggest.WhomToReplace()
    for place, id in ipairs(Fleets.Get()) do
        if id == leaving then
            focus[1]:SetTarget(EngineBridge.SceneObject.Find("UI/Pages/List/Fleet/Editor/Lanes/Lane" .. place))
            focus[1]:UpdatePosition()
            return
        end
    end
end
