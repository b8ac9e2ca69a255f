-- Cards that the Reach has brought. Each acts on the one whom its ship fights, and its look stays on him as long as it works.
ReachCard = Class("ReachCard", SkillLua)
function ReachCard:Construct(skill) self.skill = skill end
function ReachCard:OnNew() self.skill.mode = SkillCastMode.Trigger end
function ReachCard:OnStartCast()
    local skill, enemy = self.skill, self.skill.curTargetFinder:GetUnit()
    if not enemy then return end
    self:Strike(enemy, skill.unit, skill.unit.position, skill.duration)
    Buff.CreateAndAdd(enemy, skill, "CardWorks", skill.name, BuffGetMode.Special)
end

-- Breaks off what he casts. His guns and cards are silent for a while.
Jam = Class("Jam", ReachCard)
function Jam:Strike(enemy, ship, from, seconds)
    enemy:ForbidSkill(ship, from, seconds, false, self.skill)
    enemy:ForbidWeapon(ship, from, seconds, true, self.skill)
end

-- Takes off all that cards and auras gave him, and doubled fire, which outlasts its card. No gain and no repair comes for a while.
ColdWater = Class("ColdWater", ReachCard)
function ColdWater:Strike(enemy, ship, from, seconds)
    for _, gun in pairs(enemy.unitClass ~= UnitClass.Simple and enemy.heavyWeapons or {}) do gun.cooldownBuffReduce = 0 end
    enemy:DispelBuff(ship, from, BuffGainType.Buff, BuffGetMode.Normal, seconds, true, self.skill)
    enemy:DispelBuff(ship, from, BuffGainType.Buff, BuffGetMode.Aura, seconds, false, self.skill)
    enemy:ForbidMedic(ship, from, seconds, false, self.skill)
end

-- Seen on its ship, and nothing more.
CardWorks = Class("CardWorks", BuffLua)
function CardWorks:Construct(buff) self.buff = buff end
function CardWorks:InitSkill(skill) self.buff.duration = skill.duration end
function CardWorks:OnNew() self.buff.buffGainType = BuffGainType.Debuff end
