/// <summary>The crew of the ship in the yard: the player says what it learns with its points. To start anew costs something.</summary>
public class CrewWindow : EngineComponent
{
    public Text textTitle, textLeft, textCost;
    public VaelButton buttonReset;

    /// <summary>Where the kinds of points stand, and how each of them looks.</summary>
    public Transform rows;
    public SceneObject rowTemplate;

    private CustomUnit? _ship;

    private static AmountChange price => ConfigPrice._.CustomUnitStatPointResetCost;

    public override void Awake()
    {
        for (var kind = 0; kind < CrewPoints.Kinds; kind++)
        {
            var (row, learned) = (rows.Add<CrewPointRow>(rowTemplate), kind);
            row.textName.text = VaelLocalization.Get("StatPointName", $"i{kind}");
            var gain = UnitStatPointInfo.GetGainText(kind, CrewPoints.Worth, 0).Replace("\n", " · ");
            row.textNote.text = VaelLocalization.FormatUIType("Crew", "Worth", gain, CrewPoints.Worth);
            row.buttonAdd.AddListener(_ => Learn(learned, row), null, _ => row.Tell(VaelLocalization.Get("StatPointMisc", "LeftPoint"), "0"));
        }

        textCost.text = $"{price.iconPrefix} {price.amount}";
        buttonReset.errorMsg = VaelLocalization.GetUI("Crew", "NoLessons");
        buttonReset.AddListener(_ => StartAnew(), null, ZTUIUtils.ButtonClickError);
    }

    public static VaelModalDialog Open(CustomUnit ship)
    {
        var dialog = VaelModalDialogManager.ShowWindow("MessageBoxCrew")!;
        dialog.Get<CrewWindow>()!.Show(ship);
        return dialog;
    }

    /// <summary>Opens it from the card of a ship, and tells how many points are left.</summary>
    public static OperButtonInfo ButtonFor(CustomUnit ship, Action<VaelButton> onClosed) => new()
    {
        name = "Crew",
        isThere = () => CrewPoints.CountAll(ship.dataCustomUnit!) > 0,
        waiting = () => CrewPoints.CountLeft(ship.dataCustomUnit!),
        onClick = button => Open(ship).SetExitCallback(_ => onClosed(button)),
    };

    private void Show(CustomUnit ship)
    {
        _ship = ship;
        textTitle.text = VaelLocalization.FormatUIType("Crew", "Title", ship.nickName);
        var points = CrewPoints.Get(ZTWorldData.scStates, ship.dataCustomUnit!);
        var left = CrewPoints.CountLeft(ship.dataCustomUnit!);
        textLeft.text = VaelLocalization.FormatUIType("Crew", "Left", left);
        buttonReset.interactable = points.Sum() > 0;
        foreach (var (kind, row) in rows.sceneObject.GetAllBelow<CrewPointRow>().Index())
        {
            row.textValue.text = $"{ship.statPoint?.statPoints[kind] ?? 0}";
            row.buttonAdd.interactable = left > 0;
        }
    }

    private void Learn(int kind, CrewPointRow row)
    {
        var points = (int[])CrewPoints.Get(ZTWorldData.scStates, _ship!.dataCustomUnit!).Clone();
        points[kind]++;
        if (Change(points, null))
            row.Tell(_ship!.nickName, $"{VaelLocalization.Get("StatPointName", $"i{kind}")} +{CrewPoints.Worth}");
    }

    private void StartAnew()
    {
        if (!price.CheckBalance())
        {
            Tips.Above(buttonReset, price.balanceNoEnoughMsg);
            return;
        }

        var words = $"{AttributeValueFmt.Int(price.amount)} {price.nameText.ToLowerInvariant()}";
        VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsgWithText(VaelLocalization.FormatUIType("Crew", "AskReset", words))
            .ShowYes("Yes").ShowNo("Cancel").SetExitCallback(ModalDialogExitCode.Yes, _ => Change(new int[CrewPoints.Kinds], price));
    }

    private bool Change(int[] points, AmountChange? cost)
    {
        if (DataAPI.CustomUnits_Train(_ship!.dataCustomUnit!, points, cost) is null or { isError: true })
            return false;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIConfirm);
        _ship.Recalc();
        ZTUnitEditorPage.instance.Live()?.UnitRecalc();
        Show(_ship);
        return true;
    }
}

/// <summary>One thing that a crew can learn.</summary>
public class CrewPointRow : EngineComponent
{
    public Text textName, textNote, textValue;
    public VaelButton buttonAdd;

    /// <summary>Lays a note on the words of the row, where it hides neither a number nor a button.</summary>
    public void Tell(string name, string what)
    {
        VaelPopupTextWindow.ShowMsg(TextUtils.Labelled(name, what), VaelPopupWindowHelper.GetPopupScreenPoint(textNote.rect!, new Vector2(0, -1)));
        VaelPopupTextWindow.inst.Live()?.LeaveEscape();
    }
}
