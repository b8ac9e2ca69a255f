-- Craft fly beneath shields. Shows the card that stops them, as soon as some are near.
require "guide/BattleHand"

UIGuideFunction_LightGuns = Class("UIGuideFunction_LightGuns")

local Enemy, Near, Skill = 1, 35, "InstructionBasicWeaponLightFire"

function UIGuideFunction_LightGuns:Init() BattleHand.Deal(Skill) end

function UIGuideFunction_LightGuns:EnterCondition()
    local ship = BattleHumanMainUnitSelect.mainUnit
    return ship ~= nil and BattleHand.Playable(Skill) ~= nil and UnitManager.ExistUnit(ship.position, Enemy, Near, UnitType.LvSmall)
end

function UIGuideFunction_LightGuns:OnFocusCheck(focus)
    self.time = EngineBridge.EngineTime.time
    focus[0]:SetTarget(BattleHand.Playable(Skill))
    focus[0]:UpdatePosition()
end

function UIGuideFunction_LightGuns:LeaveCondition()
    return BattleHand.Playable(Skill) == nil or EngineBridge.EngineTime.time - self.time > 12
end
