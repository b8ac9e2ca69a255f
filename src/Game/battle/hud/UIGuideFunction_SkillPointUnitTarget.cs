/// <summary>Points at the card points, unless a card tells about itself: then its words are what the player wants to read.</summary>
public class UIGuideFunction_SkillPointUnitTarget : UIGuideMark
{
    private float _start;

    public override void Init(VaelUIGuideInfoFunction infoFunction, VaelUIGuideInfoItem infoItem)
    {
        base.Init(infoFunction, infoItem);
        _start = EngineTime.time;
    }

    public override void Show(VaelUIGuideFocus[] focus)
    {
        base.Show(focus);
        _start = EngineTime.time;
    }

    public override bool EnterCondition() => EngineTime.time - _start >= infoItem.enterCondition.seconds && !BattleCardPlayPanel.isExplaining;
    public override bool LeaveCondition() => EngineTime.time - _start >= infoItem.leaveCondition.seconds || BattleCardPlayPanel.isExplaining;
}
