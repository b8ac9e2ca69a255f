-- Shows the card that does most at once, until it has left the hand.
UIGuideFunction_PlayCard = Class("UIGuideFunction_PlayCard")

function UIGuideFunction_PlayCard:OnFocusCheck(focus)
    local hand = EngineBridge.SceneObject.Find("UI/Pages/Battle/Hand/Cards")
    if not hand or hand.transform.childCount == 0 then return focus[0]:Invalid() end
    self.card = (hand.transform:Find("MissileVolley") or hand.transform:Child(0)).sceneObject
    focus[0]:SetTarget(self.card)
    focus[0]:UpdatePosition()
    self.time = EngineBridge.EngineTime.unscaledTime
end

-- Whoever has not done it by then knows it, or does not want to.
function UIGuideFunction_PlayCard:LeaveCondition()
    return IsGone(self.card) or not self.card.isActiveInScene or EngineBridge.EngineTime.unscaledTime - self.time > 15
end
