-- Makes the scripted variants that the definition tables name: skills, buffs, units and the rest.
-- Each gets what it stands for in its function Init, for example Buff:Init(buff).

local families = {
    "BattleEvent", "BattleResultCondition", "Buff", "BulletCtrl", "VirtualBulletCtrl", "WeaponCtrl",
    "UnitCtrl", "UnitAI", "Skill", "SkillAI", "SkillTargetFinder", "SkillInfoModifier",
}

for _, family in ipairs(families) do
    _G[family .. "Lua"] = {
        Create = function(className, ...)
            local class = FindGlobal(className)
            return class and class:New(...)
        end,
    }
end
