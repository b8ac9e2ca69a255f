/// <summary>
/// Here parts get other traits, and common parts become fine ones. Opened with the number of a part, or for the one that can be rebuilt now.
/// What chance gives is shown beside what the part has.
/// </summary>
public class WorkshopPage : LobbyPagePanel
{
    private const string Texts = "Workshop";

    /// <summary>What a look at other traits is called among the things that the workshop makes.</summary>
    private const string Look = "OtherTraits";

    /// <summary>Seconds from one look to the next: who presses twice at once would pay for traits that he never saw.</summary>
    private const float LookTime = 0.6f;

    /// <summary>The setting that keeps traits which were paid for and neither taken nor replaced: whoever comes back finds them, also on another day.</summary>
    private const string SeenTraits = "Workshop_seenTraits";

    /// <summary>So many parts wait for their player's choice at most.</summary>
    private const int MostSeen = 50;

    private PartRecast? _recast;
    private ConsumeList _costs = [], _priceOfLook = [];

    /// <summary>Null where the workshop offers no look at other traits.</summary>
    private InfoForgeFormula? _look;

    private InfoAffix[] _old = [], _new = [];

    /// <summary>The part has the new traits.</summary>
    private bool _isDone;

    private float _looksFrom;

    public PartGridButton partGrid;
    public Text textName, textKind, textNote, textOld, textNew;
    public Transform oldTraits, newTraits;
    public SceneObject traitTemplate;

    /// <summary>Stand where there are no traits.</summary>
    public Text textNoneOld, textNoneNew;

    /// <summary>Take the colour of the part's quality.</summary>
    public Graphic[] qualityGraphics = [];

    /// <summary>Shown while there is no part, and while there is one.</summary>
    public SceneObject goEmpty, goPart;

    public SceneObject goCosts;
    public ConsumeGridListPanel costs;
    public VaelButton buttonChoose, buttonDraw, buttonTake, buttonRebuild;

    /// <summary>At work while a part is rebuilt.</summary>
    public Image imageRing, imagePart;
    public ParticleSystem particleGather, particleGold;

    private DataPart? part => _recast?.partQ10;
    private DataPart? second => _costs.OfType<ConsumePart>().FirstOrDefault()?.picked;
    private bool isUp => _recast is { isUp: true } && !_isDone;

    public override void Awake()
    {
        buttonChoose.AddListener(_ => Choose());
        buttonDraw.AddListener(_ => Draw(), button => IsLookOpen(button) && CanPay(_priceOfLook, button), ZTUIUtils.ButtonClickError);
        buttonTake.AddListener(_ => Take(), _ => _new.Length > 0 && !_isDone);
        buttonRebuild.AddListener(_ => AskToRebuild(), button => CanPay(_costs, button), ZTUIUtils.ButtonClickError);
    }

    public override void Show(string subWindow, object? data)
    {
        base.Show(subWindow, data);
        _look = null;
        InfoForgeFormulaList.Init("Traits", formulas => _look = formulas.Find(formula => formula.name == Look && formula.enable && HasPrice(formula)));
        _priceOfLook = ConsumeFactory.CreateByArray(_look?.consumes ?? [], WorldData.playerBase.level);
        buttonDraw.textTips.Live()?.text = string.Join(' ', _priceOfLook.Select(price => price.ToAmountChange()));
        Begin(data is null ? First() : WorldData.parts.all.GetValueOrDefault(Convert.ToInt32(data)));
    }

    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
    }

    /// <summary>The server has refused what was shown already.</summary>
    public void OnReload(DataPart changed)
    {
        if (isActiveAndEnabled && changed == part && _recast!.result is null)
            Begin(changed);
    }

    /// <summary>Whoever was only on another page finds the traits that he saw. Those of long ago come last: few are ever taken.</summary>
    private DataPart? First() => (_new.Length > 0 && !_isDone ? Undecided() : null) ?? Waiting() ?? Undecided();

    /// <summary>A part whose new traits were paid for.</summary>
    private static DataPart? Undecided() =>
        Seen().names.Select(static seen => WorldData.parts.all.Values.FirstOrDefault(part => KeyOf(part) == seen)).LastOrDefault(static part => part is not null);

    private static JsonNode Seen() => JsonNode.Parse(Preferences.GetString(SeenTraits)) is { isObject: true } seen ? seen : new JsonNode();

    private static string KeyOf(DataPart part) => $"{DataUser.instance.id} {part.id} {part.name} {part.affixStr}";

    /// <summary>Without those that the table has switched off since.</summary>
    private static InfoAffix[] Kept(DataPart part) =>
        [.. (Seen()[KeyOf(part)]?.asString ?? "").Split(' ').Select(InfoAffix.Get).OfType<InfoAffix>().Where(static trait => trait.active)];

    /// <summary>Keeps what a part could have. None: its player has chosen.</summary>
    private static void Keep(string part, InfoAffix[] traits)
    {
        var seen = Seen();
        seen.Remove(part);
        if (traits.Length > 0)
            seen[part] = string.Join(' ', traits.Select(static trait => trait.id));
        if (seen.count > MostSeen)
            seen.Remove(seen.names[0]);
        Preferences.SetString(SeenTraits, seen.ToString());
    }

    /// <summary>The part for which the way here was marked: one that can be rebuilt now, and does most on its ship.</summary>
    private static DataPart? Waiting() =>
        WorldData.parts.all.Values.Where(PartRecast.CanPayUp).MaxBy(part => (part.isInstalled, part.score, -part.id));

    private void Begin(DataPart? chosen)
    {
        _recast = null;
        _costs = [];
        _new = [];
        _isDone = false;
        if (chosen is not null && PartRecast.IsPossible(chosen))
        {
            _recast = new PartRecast(chosen, PartRecast.CanBeUp(chosen));
            _old = [.. chosen.activeAffixes];
            if (isUp)
                SetCosts(chosen);
            else if (Kept(chosen) is var kept && _recast.CouldDraw(kept))
                _new = kept;
        }

        Refresh();
    }

    private void SetCosts(DataPart chosen)
    {
        _costs = PartRecast.PriceOfUp(chosen);
        costs.Show(_costs, _ => buttonRebuild.UpdateState());
    }

    private void Refresh()
    {
        goEmpty.isActive = part is null;
        goPart.isActive = part is not null;
        buttonChoose.textTitle.Live()?.text = VaelLocalization.GetUI(Texts, part is null ? "Choose" : "ChooseOther");
        var canLook = part is not null && !isUp && _look is not null;
        buttonDraw.sceneObject.isActive = canLook;
        buttonTake.sceneObject.isActive = canLook;
        buttonRebuild.sceneObject.isActive = isUp;
        if (part is null)
            return;

        partGrid.Show(part, PartGridButtonClickMode.CallbackFunc, null, PartCardOpener.ShowPlain);
        var color = ConstCommon.partQualityColors[part.quality];
        foreach (var graphic in qualityGraphics)
            graphic.color = color.WithAlpha(graphic.color.a);
        textName.text = part.nameText;
        textName.color = textKind.color = color;
        textKind.text = $"{PartDefine.GetSubNameText(part.name)} {ZTUtils.QualityFullTextColor(part.quality)}";

        textOld.text = VaelLocalization.GetUI(Texts, _isDone ? "Before" : "Now");
        textNew.text = VaelLocalization.GetUI(Texts, _isDone ? "Now" : "New");
        Fill(oldTraits, _old, textNoneOld, "NoTraits");
        Fill(newTraits, _new, textNoneNew, isUp ? "ByChance" : "NotDrawn");
        goCosts.isActive = isUp;
        textNote.text = _isDone || isUp || canLook ? VaelLocalization.GetUI(Texts, _isDone ? "DoneNote" : isUp ? "RebuildNote" : "DrawNote") : "";
        foreach (var button in (ReadOnlySpan<VaelButton>)[buttonDraw, buttonTake, buttonRebuild])
            button.UpdateState();
    }

    private void Fill(Transform list, InfoAffix[] traits, Text none, string otherwise)
    {
        list.Clear();
        foreach (var trait in traits)
            list.Add<PartAffixPanel>(traitTemplate).Init(trait);
        none.text = traits.Length > 0 ? "" : VaelLocalization.GetUI(Texts, otherwise);
    }

    private void Choose()
    {
        var box = (PartWarehouseSelectMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouseSelect")!;
        box.SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            if (box.selectList.GetList() is not [var chosen, ..])
                return;
            ChangeSubWindowFlat(subWindow, chosen.id);
            Begin(chosen);
        });
        box.ShowSelect(new PartFilter().SetOperEnable("Recast"), showFliter: true);
    }

    /// <summary>Shows what the part could have, for a price. It keeps what it has until the player takes them.</summary>
    private void Draw()
    {
        if (EngineTime.unscaledTime < _looksFrom)
            return;
        if (_isDone)
            Begin(part);
        var drawn = _recast!.Draw();
        if (drawn.Length == 0)
            Explain.Refuse(buttonDraw.rect!, "NoOtherTraits");
        else if (DataAPI.Forge_Pay(Look, _priceOfLook) is { isError: false })
        {
            ZTAudioPlayer.PlayOneShot("ForgeWork");
            _new = drawn;
            Keep(KeyOf(part!), drawn);
            _looksFrom = EngineTime.unscaledTime + LookTime;
        }

        Refresh();
    }

    private void Take()
    {
        var seen = KeyOf(part!);
        _recast!.Recast(_new, onDone: () => Keep(seen, []));
        Finish();
    }

    /// <summary>Not with a slip in it: what nobody understands would be free.</summary>
    private static bool HasPrice(InfoForgeFormula formula) => Array.TrueForAll(formula.consumes, static cost => ConsumeFactory.Create(cost) is not null);

    private bool IsLookOpen(VaelButton button)
    {
        if (_look is null || Victories.IsOpen(WorldData.states, _look.waitsFor))
            return true;
        button.errorMsg = VaelLocalization.FormatUI("Lobby", "AfterMission", _look.openCondition);
        return false;
    }

    private static bool CanPay(ConsumeList costs, VaelButton button)
    {
        var canPay = costs.CheckBalanceOrPicked(out var problem);
        button.errorMsg = problem;
        return canPay;
    }

    private void AskToRebuild() =>
        VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!
            .ShowMsgWithText(VaelLocalization.FormatUIType(Texts, "RebuildQuestion", part!.nameText, second!.nameText))
            .ShowYes("Rebuild").ShowNo("Cancel").SetExitCallback(ModalDialogExitCode.Yes, _ => Rebuild());

    private void Rebuild()
    {
        _recast!.partQ6 = second;
        _new = _recast.Draw();
        _recast.Recast(_new);
        if (_recast.result is null)
            Finish();
        else
            PartForging.Play(this, imageRing, imagePart, particleGather, particleGold, Finish);
    }

    private void Finish()
    {
        if (_recast!.result is null)
        {
            Begin(part);
            return;
        }

        _isDone = true;
        ZTAudioPlayer.PlayOneShot("ForgeDone");
        Refresh();
    }
}
