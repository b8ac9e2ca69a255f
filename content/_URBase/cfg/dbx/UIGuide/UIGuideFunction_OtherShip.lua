-- Shows the sign of the second ship, until another hand of cards lies there.
require "guide/BattleHand"

UIGuideFunction_OtherShip = Class("UIGuideFunction_OtherShip")

local function sign()
    local ships = EngineBridge.SceneObject.Find("UI/Pages/Battle/Ships")
    return ships and ships.transform.childCount > 1 and ships.transform:Child(1).sceneObject or nil
end

function UIGuideFunction_OtherShip:OnFocusCheck(focus)
    self.focus, self.hand, self.time = focus[0], BattleHand.Names(), EngineBridge.EngineTime.time
    if not sign() then return self.focus:Invalid() end
    self.focus:SetTarget(sign())
    self.focus:UpdatePosition()
end

-- The signs are made anew whenever a ship comes or goes.
function UIGuideFunction_OtherShip:LeaveCondition()
    if not sign() or BattleHand.Names() ~= self.hand or EngineBridge.EngineTime.time - self.time > 15 then return true end
    self.focus:SetTarget(sign())
    return false
end
