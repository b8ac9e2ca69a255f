-- Shows the sign of the second ship, until another ship is commanded.
UIGuideFunction_OtherShip = Class("UIGuideFunction_OtherShip")

local function now() return EngineBridge.EngineTime.time end

-- They are made anew whenever a ship comes or goes; nil in between.
local function sign()
    local ships = EngineBridge.SceneObject.Find("UI/Pages/Battle/Column/Ships")
    local second = ships and ships.transform.childCount > 1 and ships.transform:Child(1)
    return second and second.sceneObject or nil
end

-- Whoever has found it out by himself needs no lesson.
function UIGuideFunction_OtherShip:IsDone() return BattleHumanMainUnitSelect.mainUnit ~= self.ship end

function UIGuideFunction_OtherShip:Init() self.ship, self.time = BattleHumanMainUnitSelect.mainUnit, now() end
function UIGuideFunction_OtherShip:EnterCondition() return self:IsDone() or now() - self.time > 4 end

function UIGuideFunction_OtherShip:OnFocusCheck(focus)
    self.focus, self.time = focus[0], now()
    if self:IsDone() or not sign() then return self.focus:Invalid() end
    self.focus:SetTarget(sign())
    self.focus:UpdatePosition()
end

function UIGuideFunction_OtherShip:LeaveCondition()
    if sign() then self.focus:SetTarget(sign()) end
    return self:IsDone() or now() - self.time > 12
end
