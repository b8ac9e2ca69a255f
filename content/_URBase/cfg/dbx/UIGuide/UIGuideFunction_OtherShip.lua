-- Shows the sign of the second ship, until another hand of cards lies there.
UIGuideFunction_OtherShip = Class("UIGuideFunction_OtherShip")

local function hand()
    local cards, names = EngineBridge.SceneObject.Find("UI/Pages/Battle/Hand/Cards"), {}
    if not cards then return "" end
    for i = 0, cards.transform.childCount - 1 do names[#names + 1] = cards.transform:Child(i).name end
    table.sort(names)
    return table.concat(names, " ")
end

function UIGuideFunction_OtherShip:OnFocusCheck(focus)
    local ships = EngineBridge.SceneObject.Find("UI/Pages/Battle/Ships")
    if not ships or ships.transform.childCount < 2 then return focus[0]:Invalid() end
    focus[0]:SetTarget(ships.transform:Child(1).sceneObject)
    focus[0]:UpdatePosition()
    self.hand, self.time = hand(), EngineBridge.EngineTime.unscaledTime
end

function UIGuideFunction_OtherShip:LeaveCondition()
    return not self.hand or hand() ~= self.hand or EngineBridge.EngineTime.unscaledTime - self.time > 15
end
