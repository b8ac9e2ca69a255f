-- Cards that the Reach has brought. Each acts on the one whom its ship fights, and its look stays on him as long as it works.

-- Breaks off what he casts. His guns and cards are silent for a while.
Jam = Class("Jam", SkillLua)
function Jam:Construct(skill) self.skill = skill end
function Jam:OnNew() self.skill.mode = SkillCastMode.Trigger end
function Jam:OnStartCast()
    local skill, enemy = self.skill, self.skill.curTargetFinder:GetUnit()
    if not enemy then return end
    enemy:ForbidSkill(skill.unit, skill.unit.position, skill.duration, false, skill)
    enemy:ForbidWeapon(skill.unit, skill.unit.position, skill.duration, true, skill)
    Buff.CreateAndAdd(enemy, skill, "CardWorks", "Jam", BuffGetMode.Special)
end

-- Takes off all that he has gained, and no gain comes for a while.
ColdWater = Class("ColdWater", SkillLua)
function ColdWater:Construct(skill) self.skill = skill end
function ColdWater:OnNew() self.skill.mode = SkillCastMode.Trigger end
function ColdWater:OnStartCast()
    local skill, enemy = self.skill, self.skill.curTargetFinder:GetUnit()
    if not enemy then return end
    enemy:DispelBuff(skill.unit, skill.unit.position, BuffGainType.Buff, BuffGetMode.Normal, skill.duration, true, skill)
    Buff.CreateAndAdd(enemy, skill, "CardWorks", "ColdWater", BuffGetMode.Special)
end

-- Seen on its ship, and nothing more.
CardWorks = Class("CardWorks", BuffLua)
function CardWorks:Construct(buff) self.buff = buff end
function CardWorks:InitSkill(skill) self.buff.duration = skill.duration end
function CardWorks:OnNew() self.buff.buffGainType = BuffGainType.Debuff end
