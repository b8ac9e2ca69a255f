public static class UnitAILogicFactory
{
    /// <summary>From the unit's definition, or the personality of its captain. Never fails: a unit without AI only drifts.</summary>
    public static void CreateAI(Unit unit)
    {
        try
        {
            if (unit is AssembleUnit ship)
                CreateByCaptain(ship);
            else
                CreateByDefinition(unit);
        }
        catch (Exception e)
        {
            VaelLog.Error($"UnitAILogicFactory.CreateAI exception:  unit={unit.name}: ", e);
        }
    }

    /// <summary>Of a class in C# or in Lua. Null when there is none; the log says why.</summary>
    public static UnitAI? Create(string clazz, Unit unit)
    {
        UnitAI? made = null;
        if (!LuaUtils.SmartCreate<UnitAI>(clazz, MakeNative, luaClass => made = new UnitAILuaBridge(luaClass, unit)))
        {
            VaelLog.Warning("Create UnitAI fail : " + clazz);
            return null;
        }

        return unit.aiLogic.unitAI = made;

        void MakeNative(Type type)
        {
            var native = (UnitAI)Activator.CreateInstance(type)!;
            native.New(unit);
            made = native;
        }
    }

    private static void CreateByCaptain(AssembleUnit ship)
    {
        var name = ship.heroCaptain == null ? "" : ship.heroCaptain.personality;
        if (name == "")
            VaelLog.Error("CreateAIByHeroPersonality: empty personality. unit-name=" + ship.name);
        if (InfoPersonality.Get(name) is not { } personality)
        {
            VaelLog.Error($"CreateAIByHeroPersonality: get personality fail: unit-name={ship.name}, personality={name}");
            return;
        }

        Create(personality.unitAI, ship);
        if (personality.buffType != "")
            Buff.CreateAndAddWithData2(ship, null, personality.buffType, personality.buffType, BuffGetMode.Special,
                personality.buffNumbers, -1, inputIconName: Buff.OfCaptain);
        ship.aiLogic.cardPlayer = personality.cardPlayerAI == "" ? null
            : new BattleCardPlayer(ship, personality.cardPlayerAI, personality.handCardsCount, personality.noLimitCardPoint, personality.hideCardPlayPanel);
        ship.aiLogic.unitSkillCaster = personality.skillAI == "" || personality.cardPlayerAI != "" ? null : new UnitSkillCaster(ship, personality.skillAI);
    }

    private static void CreateByDefinition(Unit unit)
    {
        SimpleUnitDefine.GetAI(unit.unitName, out var unitAI, out var skillAI);
        if (unitAI == "")
            VaelLog.Warning("Create UnitAI fail : " + unit.unitName);
        else
            Create(unitAI, unit);
        unit.aiLogic.unitSkillCaster = skillAI == "" ? null : new UnitSkillCaster(unit, skillAI);
    }
}
