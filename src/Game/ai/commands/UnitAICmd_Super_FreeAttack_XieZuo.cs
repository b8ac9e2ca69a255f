/// <summary>Fires at what a friend fires at.</summary>
public class UnitAICmd_Super_FreeAttack_XieZuo : UnitAICmd_Large_FreeAttack
{
    private const string Word = "HelpAttackTarget";

    private UnitAIUtils.DetectHelper _friendDetectHelper = new();

    public override void OnEnter()
    {
        base.OnEnter();
        ai.helpAttackFriend = null;
        _friendDetectHelper.Reset();
    }

    public override void OnExit()
    {
        base.OnExit();
        ai.helpAttackFriend = null;
        unit.viewCtrl.Live()?.indicatorSet.CloseFriendTargetIndicator(this);
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        unit.viewCtrl.Live()?.indicatorSet.SetFriendTargetIndicator(this, ai.helpAttackFriend);
        _friendDetectHelper.Update(deltaTime);
        var friend = DetectFriend(ai.helpAttackFriend);
        if (friend != null && friend != ai.helpAttackFriend)
            Tell(friend);
        ai.helpAttackFriend = friend;
        return base.OnUpdate(deltaTime, time);
    }

    /// <summary>A friend without a target, such as a fortress that nobody attacks, leaves it to look for itself.</summary>
    protected override Unit? DetectAttackTarget(Unit? curTarget)
    {
        var friend = ai.helpAttackFriend;
        var target = friend == null ? null : friend.mainTarget;
        if (target == null)
            return base.DetectAttackTarget(curTarget);
        if (target == curTarget)
            return target;
        Tell(friend!);
        unit.viewCtrl.Live()?.indicatorSet.OpenAttackTargetIndicator(this, target);
        return target;
    }

    private Unit? DetectFriend(Unit? curFriend) =>
        area?.detectType == FreeAttackCmdData.FreeAttackAreaType_SourceUnit && area.detectSourceUnit != null && area.detectSourceUnit.isAlive
            ? area.detectSourceUnit
            : UnitAIUtils.DetectTarget(unit, curFriend, unit, FindFriend, 0, UnitAIUtils.SwitchMargin, ref _friendDetectHelper);

    /// <summary>The nearest one that has a mind of its own. Helpers help only helpers that came before them, or two would wait for each other.</summary>
    private static Unit? FindFriend(Unit unit)
    {
        Unit? helper = null;
        foreach (var friend in UnitManager.SearchNearestUnits(unit.position, unit.playerId, 0, UnitType.Huge))
            if (friend.aiLogic.unitAI?.GetBoolProperty(UnitAIPropertyIndex.Bool_UseOtherAttackTarget) != true)
                return friend;
            else if (helper == null && friend.id < unit.id)
                helper = friend;
        return helper;
    }

    private void Tell(Unit friend)
    {
        if (unit.viewCtrl == null)
            return;
        var text = VaelLocalization.GetScene("BattlePositionIndicatorText", "AttackHelpTarget");
        unit.viewCtrl.indicatorSet.OpenFriendTargetIndicator(this, UnitAIActionIndicatorConst.FriendHelpColor, text, true, false, true, 0);
        unit.viewCtrl.indicatorSet.SetFriendTargetIndicator(this, friend);
        unit.viewCtrl.HeroWord(Word);
    }
}
