-- Craft fly beneath shields. Shows the card that stops them, as soon as some are near and it can be played.
require "guide/BattleHand"

UIGuideFunction_LightGuns = Class("UIGuideFunction_LightGuns")

local Enemy, Near = 1, 35

local function card() return BattleHand.Playable("InstructionBasicWeaponLightFire") end

function UIGuideFunction_LightGuns:EnterCondition()
    local ship = BattleHumanMainUnitSelect.mainUnit
    return ship ~= nil and card() ~= nil and UnitManager.ExistUnit(ship.position, Enemy, Near, UnitType.LvSmall)
end

function UIGuideFunction_LightGuns:OnFocusCheck(focus)
    self.time = EngineBridge.EngineTime.time
    focus[0]:SetTarget(card())
    focus[0]:UpdatePosition()
end

-- It has been played, or went back because no craft are left.
function UIGuideFunction_LightGuns:LeaveCondition()
    return card() == nil or EngineBridge.EngineTime.time - self.time > 12
end
