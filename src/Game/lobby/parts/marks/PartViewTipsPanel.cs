/// <summary>A row of marks below a part, one for each trait in its colour. Those that stand behind the part's name have a second one.</summary>
public class PartViewAffixTipsPanel : EngineComponent
{
    public SceneObject panelAffix;

    /// <summary>By place: the mark, and what may be added to it.</summary>
    public Image[] imageAffixNormal = [], imageAffixPost = [];

    public virtual void Show(DataPart dataPart)
    {
        var place = 0;
        foreach (var id in dataPart.affixIds)
            if (place < imageAffixNormal.Length && InfoAffix.Get(id) is { active: true } affix)
                Paint(place++, affix);
        panelAffix.isActive = place > 0;
        while (place < imageAffixNormal.Length)
            Paint(place++, null);
    }

    public virtual void Hide() => panelAffix.isActive = false;

    private void Paint(int place, InfoAffix? affix)
    {
        Paint(imageAffixNormal[place], affix);
        if (place < imageAffixPost.Length)
            Paint(imageAffixPost[place], affix is { isPreAffix: false } ? affix : null);
    }

    private static void Paint(Image mark, InfoAffix? affix)
    {
        mark.sceneObject.isActive = affix is not null;
        if (affix is not null)
            mark.color = ConstCommon.affixQualityColors[affix.quality];
    }
}

/// <summary>What stands below a part: its traits, or what the player asked all of them for.</summary>
public class PartViewTipsPanel : PartViewAffixTipsPanel
{
    private DataPart? _part;

    public Text textAlpha;

    public override void OnEnable() => PartViewTipsSwitchButton.onPartViewTipsKindChange += Show;
    public override void OnDisable() => PartViewTipsSwitchButton.onPartViewTipsKindChange -= Show;

    public override void Show(DataPart dataPart)
    {
        _part = dataPart;
        Show(PartViewTipsSwitchButton.partViewTipsKind);
    }

    public override void Hide()
    {
        base.Hide();
        _part = null;
        textAlpha.text = "";
    }

    private void Show(PartViewTipsKind kind)
    {
        if (_part is null)
            return;
        textAlpha.text = kind switch
        {
            PartViewTipsKind.GenericScoreLevel => _part.genericScoreLevel,
            PartViewTipsKind.PartSubAdvance => _part.partSubAdvanceShortText,
            _ => "",
        };
        if (textAlpha.text == "")
            base.Show(_part);
        else
            base.Hide();
    }
}
