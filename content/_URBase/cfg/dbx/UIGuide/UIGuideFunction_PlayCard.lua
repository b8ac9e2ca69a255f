-- Shows a card that strikes, as soon as somebody is in its reach, until the player has played one.
require "guide/BattleHand"

UIGuideFunction_PlayCard = Class("UIGuideFunction_PlayCard")

local Skill = "MissileVolley"

local function now() return EngineBridge.EngineTime.time end

function UIGuideFunction_PlayCard:Init() BattleHand.Deal(Skill) end
function UIGuideFunction_PlayCard:EnterCondition() return BattleHand.Played() > 0 or BattleHand.Playable(Skill) ~= nil end

function UIGuideFunction_PlayCard:OnFocusCheck(focus)
    self.time = now()
    if BattleHand.Played() > 0 then return focus[0]:Invalid() end
    focus[0]:SetTarget(BattleHand.Playable(Skill))
    focus[0]:UpdatePosition()
end

-- Whoever has not done it by then knows it, or does not want to, or has his captains do it. Reading what a card does takes some of that time.
function UIGuideFunction_PlayCard:LeaveCondition()
    return BattleHand.Played() > 0 or BattleHumanMainUnitSelect.MainUnitAIIsInAutoControl() or now() - self.time > 20
end
