/// <summary>Opens the box in which a part gets its next star.</summary>
public class PartInfoOperButtonInfoStarUp : PartOperation
{
    public PartInfoOperButtonInfoStarUp(Action<VaelButton>? onStarUp, Action<VaelButton>? onStarUpWindowsClose = null) : base("StarUp", ZTAudio.UIButtonClick)
    {
        onCheck = button => Check(button, ((PartInfoOperButton)button).panelPartInfo.partData!);
        onClick = pressed =>
        {
            var button = (PartInfoOperButton)pressed;
            if (IsHeldBack(button))
                return;
            MessageBoxPartStarUp.ShowWindow(button.panelPartInfo.part!, () =>
            {
                onStarUp?.Invoke(button);
                button.Live()?.RefreshWindowAndSource();
            }).SetExitCallback(_ => onStarUpWindowsClose?.Invoke(button));
        };
    }

    public override bool IsOffered(DataPart part) => part.mostStars > 0;

    /// <summary>What the next star of a part costs. It can't pay for itself.</summary>
    public static ConsumeList Costs(DataPart part)
    {
        var taken = new ConsumeLock();
        taken.AddParts(part.id);
        return ConsumeFactory.CreateByBaseList(ConfigPartPrice.GetStarUpConsumeList(part.quality, part.star),
            part.star, 0, part, taken, part.StarUpConsumeFilter);
    }

    public static bool IsAtMaxStar(DataPart part) => part.star >= part.mostStars;

    public static bool IsPossible(DataPart part) =>
        !IsAtMaxStar(part) && WorldData.playerBase.level >= ConfigMisc._.StarUpOpenLevelCondition && Costs(part).isAllBalanceEnoughOrHasPickable;

    /// <summary>The player has outgrown a part that can't follow him without another star.</summary>
    public static bool IsNeeded(DataPart part) =>
        part.level >= part.levelLimit && part.levelLimit < WorldData.playerBase.level && BringsLevels(part);

    /// <summary>Whether the stars that it can still have would let it rise higher than now.</summary>
    public static bool BringsLevels(DataPart part) => ConfigPartGrowth.GetHighestLevel(part.mostStars) > part.starLevelLimit;

    /// <summary>Whether the box may open for a part. Writes on the button what is there to gain, or why not.</summary>
    public static bool Check(VaelButton button, DataPart part)
    {
        button.textTips.Live()?.text = "";
        var problem = IsAtMaxStar(part) ? "MaxLimit" : WorldData.playerBase.level < ConfigMisc._.StarUpOpenLevelCondition ? "LevelRequireNoEnough" : "";
        if (problem != "")
        {
            button.errorMsg = VaelLocalization.FormatScene("Msg", problem, ConfigMisc._.StarUpOpenLevelCondition.value);
            return false;
        }

        if (Costs(part).isAllBalanceEnoughOrHasPickable)
            button.textTips.Live()?.text = TextUtils.Highlight(VaelLocalization.GetUI("PartCanStarUp"));
        return true;
    }
}
