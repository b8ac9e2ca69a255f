-- Shows the card that does most of those that can be played now, until the player has played one.
require "guide/BattleHand"

UIGuideFunction_PlayCard = Class("UIGuideFunction_PlayCard")

local function now() return EngineBridge.EngineTime.time end

-- The first moments belong to the ships.
function UIGuideFunction_PlayCard:Init() self.time = now() end
function UIGuideFunction_PlayCard:EnterCondition() return now() - self.time > 2 and BattleHand.Best() ~= nil end

function UIGuideFunction_PlayCard:OnFocusCheck(focus)
    self.card, self.played, self.time = focus[0], BattleHand.Played(), now()
    self.card:SetTarget(BattleHand.Best())
    self.card:UpdatePosition()
end

-- Whoever has not done it by then knows it, or does not want to. Reading what a card does takes some of that time.
function UIGuideFunction_PlayCard:LeaveCondition()
    if BattleHand.Played() > self.played or now() - self.time > 20 then return true end
    local best, shown = BattleHand.Best(), self.card.target
    if best and not (shown and BattleHand.CanPlay(shown)) then self.card:SetTarget(best) end
    return false
end
