/// <summary>The skills of a part. What launches craft is told elsewhere.</summary>
public class PartSkillListPanel : EngineComponent
{
    public SceneObject prefabSkillIcon;
    public SceneObject[] labelObjects = [];
    public Text? textTitleRemark;

    /// <summary>Rows say where their skill comes from.</summary>
    public bool showRewark;

    /// <summary>Only skills that come from there; all of them if there is none.</summary>
    public string[] rewardFilter = [];

    public void Show(Part part)
    {
        transform.Clear();
        var title = "";
        foreach (var skill in (SkillInfo[])[.. part.skillInfoList.skillInfos, .. part.skillInfoList.skillInfosDisable])
        {
            if (skill.isInstruction || skill.useMode is SkillUseMode.Carrier or SkillUseMode.Frigate || !CheckShow(skill.remark))
                continue;
            transform.Add<PartSkillIcon>(prefabSkillIcon).Show(part, skill, showRewark);
            if (title == "")
                title = skill.AddColorOnText(skill.GetRemarkText(part.partSub == PartSub.ModuleHero).Trim(), true, true);
        }

        SetShown(transform.childCount > 0);
        textTitleRemark.Live()?.text = title;
    }

    public void Hide()
    {
        transform.Clear();
        SetShown(false);
    }

    private bool CheckShow(string remark) => rewardFilter.Length == 0 || rewardFilter.Any(remark.Contains);

    private void SetShown(bool yes)
    {
        sceneObject.isActive = yes;
        foreach (var label in labelObjects)
            label.isActive = yes;
    }
}

/// <summary>One skill, with what it costs as a card. A touch tells all of it.</summary>
public class PartSkillIcon : EngineComponent
{
    private SkillInfo? _skill;
    private Part? _part;

    public Image imageIcon;
    public Text textName;
    public Text? textUseMode, textCardPointCost, textCooldown, textRemark, textInfo;

    /// <summary>Where there is room for a word or two.</summary>
    public bool showShortName;

    /// <summary>The bare price.</summary>
    public Text? textPoints;

    /// <summary>Only for skills that are cards.</summary>
    public SceneObject? panelCardSkill;

    public override void Awake() => Get<Button>()?.onClick += OnClick;

    public void Show(Part? part, SkillInfo skillInfo, bool showRemark)
    {
        _part = part;
        _skill = skillInfo;
        imageIcon.sprite = skillInfo.GetIcon();
        var isCard = skillInfo.infoSkill.isUseModeCard;
        panelCardSkill.Live()?.isActive = isCard;
        textCardPointCost.Live()?.text = isCard ? skillInfo.GetCardPointCostText(true, true, false, " ") : "";
        textPoints.Live()?.text = isCard ? $"{skillInfo.cardPointCost}" : "";
        textCooldown.Live()?.text = isCard ? skillInfo.GetCooldownText(true, true, false, " ") : "";
        textRemark.Live()?.sceneObject.isActive = !isCard && showRemark;
        textRemark.Live()?.text = skillInfo.AddColorOnText(skillInfo.GetRemarkText(part != null && part.partSub == PartSub.ModuleHero).Trim(), false, true);

        var isKnown = skillInfo.IsNameTextVaild();
        textName.text = !isKnown ? PartSkillTip.UnknownName(part)
            : showShortName ? skillInfo.AddColorOnText(skillInfo.GetSimpleNameText(), false, true)
            : skillInfo.AddColorOnText(skillInfo.GetNameText(), true, true);
        textUseMode.Live()?.text = isKnown ? skillInfo.AddColorOnText(skillInfo.GetUseModeText(), false, false) : "";
        textInfo.Live()?.text = isKnown ? skillInfo.GetInfoText(false, out _, false, false) : "";
    }

    public void OnClick()
    {
        if (_skill is not null)
            PartSkillTip.Show(rect!, _skill, _part);
    }
}

/// <summary>All about a skill, with links to its numbers and to what makes it stronger.</summary>
public static class PartSkillTip
{
    private const string Texts = "SkillText", GainLink = "2";
    private const float Seconds = 15;

    public static string UnknownName(Part? part) => IsStrange(part) ? VaelLocalization.GetCore("Skill", "Unknown") : VaelLocalization.Get("UnknownSkillName");

    private static string AboutUnknown(Part? part) => IsStrange(part)
        ? $"{AttributeValueFmt.Highlight2(UnknownName(part))}\n{VaelLocalization.GetCore("SkillDesc", "Unknown")}"
        : VaelLocalization.Get("UnknownSkillDesc");

    public static void Show(RectTransform touched, SkillInfo skill, Part? part)
    {
        var (info, detail, gain) = skill.IsNameTextVaild()
            ? (skill.GetInfoText(true, out var numbers), numbers, skill.ToSAGainText().Trim())
            : (AboutUnknown(part), "", "");
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        VaelPopupHyperFixWidthLongWindow.ShowMsg(GetInfoStr(info, detail, gain), Explain.Above(touched), Seconds);
        if (VaelPopupHyperFixWidthLongWindow.inst.Live() is not { } window)
            return;
        window.textMsg.RemoveAllListeners();
        if (detail == "" && gain == "")
            return;
        window.textMsg.OnHrefClick += (link, _, pointer) =>
        {
            if (link == GainLink)
            {
                ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
                VaelPopupFixWidthWindow.ShowMsg(gain, pointer.position, Seconds);
                return;
            }

            ZTOption.skillAttrDetailShow.Set(!ZTOption.skillAttrDetailShow);
            Show(touched, skill, part);
        };
    }

    public static string GetInfoStr(string skillInfoStr, string skillAttrDetail, string skillSAGainStr)
    {
        if (skillAttrDetail == "" && skillSAGainStr == "")
            return skillInfoStr;
        if (!ZTOption.skillAttrDetailShow)
            return $"{skillInfoStr}\n\n{VaelLocalization.Get(Texts, "AttrDetailHiddeClickHyperText")}";
        string[] blocks =
        [
            skillInfoStr, VaelLocalization.Get(Texts, "AttrDetailShownClickHyperText"),
            skillAttrDetail, skillSAGainStr == "" ? "" : VaelLocalization.Get(Texts, "SAGainHyperClickHyperText"),
        ];
        return string.Join("\n\n", blocks.Where(block => block != ""));
    }

    /// <summary>Nobody of ours, about whom nothing is known.</summary>
    private static bool IsStrange(Part? part) => part == null || part.unit == null || part.unit.player is null or { playerType: PlayerType.Computer };
}
