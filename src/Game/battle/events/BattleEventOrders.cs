using System.Globalization;

/// <summary>Ships begin with a skill: "skill,side,piece of their name".</summary>
[ParamNames(typeof(InfoSkill))]
public class BattleEventSkillCast : BattleEvent
{
    private string _skill = "", _name = "";
    private int _side = BattlePlayerId.PlayerId_NoReg;

    public override void OnUnitValid(Unit unit)
    {
        if (unit is AssembleUnit && unit.playerId == _side && unit.unitName.Contains(_name, StringComparison.Ordinal)
            && unit.GetSkill(_skill) is { } skill && skill.defaultTargetFinder?.AutoFind("") == true)
            skill.Cast();
    }

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        if (param != "" && param.Split(',') is var fields)
        {
            _skill = fields[0];
            _side = int.Parse(fields[1], CultureInfo.InvariantCulture);
            _name = fields[2];
        }
    }
}

/// <summary>The player's ships dig for ore when they have no other order.</summary>
public class BattleEventUnitMine : BattleEvent
{
    public override void OnUnitPrepared(Unit unit) => Order(unit, UnitAICmdType.Mine);

    internal static void Order(Unit unit, int cmd)
    {
        // Decoys and the like stay where they are.
        if (unit.playerId == BattlePlayerId.PlayerId_MainPlayer && unit.isLvLarge && !unit.isBuilding && !unit.isMine
            && unit.aiLogic.unitAI is { } ai && (ai is not UnitAIBase mind || mind.KnowsCmd(cmd)))
            ai.SetDefaultCmdType(cmd);
    }
}

/// <summary>The player's ships go on upwards when they have no other order. With "true" the enemy's craft leave once their ships are gone.</summary>
public class BattleEventUnitMoveUp : BattleEvent
{
    private const int Side = BattlePlayerId.PlayerId_DefaultEnemy, TicksBetweenChecks = 2;

    private bool _removeCraft;
    private int _ticks;
    private float _timer;

    public override void OnUnitPrepared(Unit unit) => BattleEventUnitMine.Order(unit, UnitAICmdType.MoveUp);

    public override void OnBattleLutUpdate()
    {
        base.OnBattleLutUpdate();
        if (!_removeCraft || _ticks-- > 0)
            return;
        _ticks = TicksBetweenChecks;
        if (UnitManager.GetLargeUnits(Side).Count > 0)
        {
            _timer = 0;
            return;
        }

        _timer += GameTime.deltaTime;
        if (_timer > 1)
            foreach (var craft in UnitManager.GetSmallUnits(Side).ToArray())
                if (craft.isAlive)
                    craft.Disapper("");
    }

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        try
        {
            var fields = new VaelParamDictionary();
            fields.ReadStringParam(param);
            _removeCraft = fields.GetBool(0, "removeEnemyCarrierWhenNoLarge");
        }
        catch (Exception e)
        {
            VaelLog.Error($"{nameof(BattleEventUnitMoveUp)}.New parse param error[1]: param={param} , err=", e);
        }
    }
}
