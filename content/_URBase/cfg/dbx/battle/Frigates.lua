-- Escorts come with every ship that has a dock for them. All battles have this event.
BattleEventFrigates = Class("BattleEventFrigates", BattleEventLua)

function BattleEventFrigates:OnUnitValid(ship)
    if not ship.isAssemblyUnit then return end
    for _, dock in pairs(ship:GetFrigateSkillList()) do
        for i = 0, dock:Invoke("CreateUnits") - 1 do
            local escort = dock:Invoke("GetUnit", i)
            local offset = ship.battleFrigateUnitList:GetPositionOffset(escort)
            offset = VaelDir2D.Rotate(Vector2(offset.x, offset.y), ship.rotateZ)
            escort:MoveCtrlResetPosition(ship.position + Vector3(offset.x, offset.y, 0), ship.rotateZ)
            escort:Appear("", true)
        end
    end
end

-- What the player has learned of a kind of craft counts for each that his ships launch.
function BattleEventFrigates:OnUnitCreate(craft)
    if craft.playerId ~= 0 or craft.isAssemblyUnit then return end
    local kind = ZTWorldData.units:Get(craft.unitName)
    if kind and kind.level > 1 then
        craft:SetLevel(craft.level + kind.level - 1, craft.star, craft.partCreator)
    end
end
