// What stands on the card.
public partial class PartInfoPanel
{
    /// <summary>What hulls are told apart by.</summary>
    private static readonly PartSub[] _partSubList = [PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ModuleCarrierHeavy, PartSub.ModuleCarrierLight];

    private readonly PartInfoCollector _partInfoText = new(partOrSimpleUnit: true), _unitInfoText = new(partOrSimpleUnit: false);
    private SimpleUnit? _created;
    private int _oldLevel = -1, _oldStar;

    public Image? imagePart;

    /// <summary>Take the colour of the part's quality.</summary>
    public Graphic[] qualityGraphics = [];

    public Text? textName, textLevel, textLevelAdd, textQuality, textHeroTitle, textSubName, textSellPrice, textRemark, textDesc, textGenericScore;

    /// <summary>Dips when the level changes.</summary>
    public RectTransform? rtLevelRect;

    public PartAttributeListPanel? panelAttributeList, panelUnitAttributeList;
    public PartMainAttrListPanel? panelMainAttrList;
    public PartSkillListPanel? panelSkillList, panelHeroCaptainSkillList, panelUnitSkillList;
    public PartHeroCardPanel? heroCard;
    public PartHeroCharPanel? heroCharPanel;
    public PartViewCategoryImage? cateogryImage;
    public PartViewInfoShowModeSwitch? infoShowMode;

    /// <summary>Holds this switch and the price, and goes when there is neither.</summary>
    public SceneObject? foot;

    private bool isHero => part!.partSub == PartSub.ModuleHero;

    private int showLevel => _flag.HasFlag(PartInfoShowFlag.MinAttribute) ? PartShowContentCollector.ShowLevel_High_MinAttr
        : infoShowMode == null || infoShowMode.lessOrMore ? PartShowContentCollector.ShowLevel_Middle_LessAttr
        : PartShowContentCollector.ShowLevel_Low_AllAttr;

    /// <summary>How many places a hull has, by what they take.</summary>
    public string GetMainFrameInfoDesc()
    {
        var slots = part!.sceneObject.GetAllBelow<Slot>();
        var counts = from sub in _partSubList
                     select VaelLocalization.FormatUIType("PartViewInfo", "SlotCount", Count(sub), VaelLocalization.Get("PartSub", $"{sub}"));
        return $"""
            {TextUtils.Highlight(VaelLocalization.GetUI("PartViewInfo", "SlotLabel"))}
            {VaelLocalization.FormatUIType("PartViewInfo", "SlotCount_Hero", Count(PartSub.ModuleHero))}
            {string.Join('\n', counts)}
            """;

        int Count(PartSub sub) => slots.Count(slot => slot.slotEnable == sub);
    }

    /// <summary>The names of its traits: those that stand before its own name, and those that stand behind it.</summary>
    public void _GetAffix(out string pre, out string post)
    {
        List<string> before = [], after = [];
        foreach (var id in partData!.affixIds)
            if (InfoAffix.Get(id) is not { active: true } affix)
                VaelLog.Debug("Load_Affix: affix not found or unactive: " + id);
            else if (affix.isPreAffix)
                before.Add(VaelLocalization.Format(VaelLocalization.Common, "Default", "PreAffixTextFormat", NameOf(affix)));
            else
                after.Add(VaelLocalization.Format("Default", "PostAffixTextFormat", NameOf(affix)));
        pre = string.Join(' ', before);
        post = string.Join(' ', after);

        static string NameOf(InfoAffix affix) => VaelLocalization.GetCore("Affix", affix.name);
    }

    private string SellPrice(DataPart part)
    {
        if (!_flag.HasFlag(PartInfoShowFlag.SellPrice) || !ConfigPartQuality.Get_TypeOperEnable(part.type, part.sub, part.quality).sell)
            return " ";
        var money = AmountChange.Create(AmountClazz.Account, "Money", part.GetSellMoney());
        return $"{VaelLocalization.GetUI("SellPrice")} {money.ToString(VaelAmount.Format.ThousandSeparated, errorCheck: false)}";
    }

    private void Draw(bool reload, bool modeChange)
    {
        if (partData is null || part == null)
            return;
        if (reload)
            DrawKind();
        DrawLevel(reload);
        textSellPrice.Live()?.text = SellPrice(partData);
        ShowText(textRemark, Remark());

        var changed = reload || modeChange || _oldStar != part.star;
        DrawValues(changed);
        ShowText(textDesc, DrawCreated(changed));
        var hasDetails = _partInfoText.hasDetails || _unitInfoText.hasDetails;
        infoShowMode.Live()?.sceneObject.isActive = hasDetails;
        foot.Live()?.isActive = hasDetails || !string.IsNullOrWhiteSpace(textSellPrice.Live()?.text);
        _oldStar = part.star;
        foreach (var list in listToForceRebuild)
            Layout.Rebuild(list);
        if (listToForceRebuild.Length == 0)
            Layout.Rebuild(transform);
    }

    /// <summary>What never changes as long as it is the same part.</summary>
    private void DrawKind()
    {
        var (quality, color) = (partData!.quality, ConstCommon.partQualityColors[partData.quality]);
        buttonTypeInfo.Live()?.Get<Image>()?.sprite = IconCacheManager.GetIcon("GUI/CommonIcon", $"PartSubType/{partData.sub}");
        imagePart.Live()?.sprite = Icons.OfPart(partData);
        foreach (var graphic in qualityGraphics)
            graphic.color = color.WithAlpha(graphic.color.a);

        Write(textName, part!.nameText, color);
        textQuality.Live()?.text = quality == PartQuality.MainFrame19 ? "" : ZTUtils.QualityTextColor(quality);
        if (isHero)
            Write(textHeroTitle, HeroTitle() + categorySign, ConstCommon.GetCategoryColor(category));
        Write(textGenericScore, partData.genericScoreLevel, color);
        buttonGenericScore.Live()?.sceneObject.isActive = partData.type != PartType.MainFrame; // all hulls have the same
        var kind = PartDefine.GetSubNameText(partData.name);
        Write(textSubName, partData.type != PartType.MainFrame ? $"{kind} {ZTUtils.QualityFullTextColor(quality)}"
            : part.nameText == partData.nameText ? kind
            : $"{partData.nameText} · {kind}", color);
        cateogryImage.Live()?.Show(partData);
    }

    private void DrawLevel(bool reload)
    {
        panelMainAttrList.Live()?.Show(part!);
        if (reload || part!.level == _oldLevel || rtLevelRect == null)
            Write();
        else
            rtLevelRect.sceneObject.Need<DippingNumber>().Change(Write);

        _oldLevel = part!.level;

        void Write()
        {
            if (part == null)
                return;
            textLevel.Live()?.text = $"{part.level}";
            textLevelAdd.Live()?.text = AttributeValueFmt.IntAddOnly(part.levelAdd);
        }
    }

    private void DrawValues(bool changed)
    {
        Collect(_partInfoText, part!);
        if (part!.partSetName != "" && InfoPartSet.Get(part.partSetName) is { } set)
            ((part.unit as AssembleUnit).Live()?.partSetCharList.Get(set.name) ?? new PartSetChar(set, partData!.quality)).ToInfoText(part, _partInfoText);
        _partInfoText.SortCharList();

        if (isHero)
        {
            heroCard.Live()?.Show(part);
            panelHeroCaptainSkillList.Live()?.Show(part);
        }

        if (isHero || part.skillInfoList.totalCountForShow > 0)
            panelSkillList.Live()?.Show(part);
        else
            panelSkillList.Live()?.Hide();
        if (isHero && heroCharPanel != null)
            heroCharPanel.Show(_partInfoText, part);
        else
            panelAttributeList.Live()?.Show(this, _partInfoText, part, changed);
    }

    /// <summary>A hangar also shows what it launches. Gives the description of the part.</summary>
    private string DrawCreated(bool changed)
    {
        _unitInfoText.Clear();
        if (part!.skillInfoList.GetCarrierSkillInfo() is not { launchedUnitName: { Length: > 0 } name } launches
            || panelUnitSkillList == null || panelUnitAttributeList == null)
        {
            panelUnitSkillList.Live()?.Hide();
            panelUnitAttributeList.Live()?.Hide();
            return partData!.descText.Trim();
        }

        var level = player!.LevelOfCraft(name, part.level);
        if (_created == null)
            _created = UnitManager.CreateSimpleUnitNoReg(player!, name, level, part.star, UnitHideFlag.DataOnly, part);
        else
            _created.SetLevel(level, part.star, part);
        if (_created != null && _created.Get<Part>() is { } body)
        {
            Collect(_unitInfoText, body, _created);
            _unitInfoText.SortCharList();
            if (body.skillInfoList.totalCountForShow > 0)
                panelUnitSkillList.Show(body);
            else
                panelUnitSkillList.Hide();
            panelUnitAttributeList.Show(this, _unitInfoText, body, changed);
        }

        return $"{launches.GetInfoText(false, out _, false, false)}\n{partData!.descText}".Trim();
    }

    private void Collect(PartInfoCollector collector, Part from, Unit? craft = null)
    {
        collector.Clear();
        collector.part = from;
        collector.simpleUnit = craft;
        collector.requireShowLevel = showLevel;
        from.sceneObject.Send("MC_WriteInfoText", collector);
        from.charList.ToInfoText(collector);
    }

    private string Remark()
    {
        List<string> lines = [];
        if (PartDefine.GetItem(partData!.name)?.limitMainFrame is { Length: > 0 } hulls)
            lines.Add(VaelLocalization.Format(VaelLocalization.Common, "Default", "PartLimitMainFrameTextFormat",
                string.Join(" · ", hulls.Select(hull => VaelLocalization.GetCore("MainFrame", hull)))));
        if (partData is { sub: PartSub.MainFrame, isInstalled: false })
            lines.Add(GetMainFrameInfoDesc());
        if (partData.isLock)
            lines.Add(VaelLocalization.GetUI("PartFlagLock"));
        if (_remark != "")
            lines.Add(_remark);
        return string.Join('\n', lines);
    }

    private static void Write(Text? place, string words, Color color)
    {
        if (place != null)
        {
            place.text = words;
            place.color = color;
        }
    }

    private static void ShowText(Text? place, string words)
    {
        if (place == null)
            return;
        place.sceneObject.isActive = words != "";
        place.text = words;
    }
}
