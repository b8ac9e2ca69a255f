-- Shows the sign of the second ship, until another hand of cards lies there.
require "guide/BattleHand"

UIGuideFunction_OtherShip = Class("UIGuideFunction_OtherShip")

-- They are made anew whenever a ship comes or goes; nil in between.
local function sign()
    local ships = EngineBridge.SceneObject.Find("UI/Pages/Battle/Column/Ships")
    local second = ships and ships.transform.childCount > 1 and ships.transform:Child(1)
    return second and second.sceneObject or nil
end

function UIGuideFunction_OtherShip:OnFocusCheck(focus)
    self.focus, self.hand, self.time = focus[0], BattleHand.Names(), EngineBridge.EngineTime.time
    if not sign() then return self.focus:Invalid() end
    self.focus:SetTarget(sign())
    self.focus:UpdatePosition()
end

function UIGuideFunction_OtherShip:LeaveCondition()
    if sign() then self.focus:SetTarget(sign()) end
    return BattleHand.Names() ~= self.hand or EngineBridge.EngineTime.time - self.time > 15
end
