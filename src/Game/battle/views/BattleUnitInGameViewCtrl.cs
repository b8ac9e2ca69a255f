/// <summary>All that is shown around one large unit: bars, words, marks, and its place in the picture.</summary>
public class BattleUnitInGameViewCtrl : UnitView
{
    private static readonly Color _commanded = VaelColor.HexStrToColor("40FF40FF");

    private BattleUIHpBar? _hpBarPanel;
    private BattleCameraFocusCtrl _focusCtrl = null!;
    private Unit _unit = null!;
    private int _life;

    /// <summary>Small craft have none.</summary>
    public static void CreateInGameViewCtrl(Unit unit)
    {
        if (!unit.isLvLarge)
            return;
        var view = (unit.viewCtrl as BattleUnitInGameViewCtrl).Live() ?? unit.sceneObject.Add<BattleUnitInGameViewCtrl>();
        unit.viewCtrl = view;
        view.New(unit);
    }

    /// <summary>Once in each life: the object of a ship that has left may return as another one.</summary>
    public void New(Unit unit)
    {
        if (_unit == unit && _life == unit.life)
            return;
        _unit = unit;
        _life = unit.life;
        RemoveWidgets();
        if (unit.isAssemblyUnit || unit.unitClass == UnitClass.Simple && SimpleUnitDefine.GetShowHpBar(unit.unitName))
        {
            _hpBarPanel = BattleInGameUIManager.CreateHpBarPanel();
            if (_hpBarPanel != null)
            {
                _hpBarPanel.sceneObject.name += unit.sceneObject.name;
                _hpBarPanel.Init(unit);
            }
        }

        indicatorSet = new UnitAIActionIndicatorSet(unit);
        _focusCtrl = new BattleCameraFocusCtrl(unit);
    }

    // What the driver tells it. Most is known from the unit.
    public void Init() { }
    public virtual void OnUnitPrepared() { }
    public void OnUnitFree() { }

    public void OnUnitLeave()
    {
        indicatorSet.ForceCloseAllIndicator();
        _focusCtrl.OnUnitLeave();
        if (_unit.isDie)
            _hpBarPanel.Live()?.SelfDestory();
        else
            _hpBarPanel.Live()?.sceneObject.Destroy();
        _hpBarPanel = null;
    }

    public override void HeroWord(string wordName, Module? hero = null)
    {
        if (_hpBarPanel != null)
            BattleInGameUIManager.Say(new BattleHeroWordInstance(_unit, hero, wordName));
    }

    /// <summary>The skill is named once: here only when no card beside the ship tells it.</summary>
    public override void HeroWordSkill(Skill skill, string wordName, Module? hero = null)
    {
        if (BattleCardPopShowManager.instance.Live()?.IsShownBeside(_unit) == true)
            HeroWord(wordName, hero);
        else if (_hpBarPanel != null)
            BattleInGameUIManager.Say(new BattleHeroWordInstance(_unit, hero, wordName, skill));
    }

    public override void Awake() =>
        RegisterNsMultiMessage(Const.VaelMessageNamepace_Battle_1,
        [
            BattleHeroWordMessage.MessageName, BattleCardPlayer.MessageName_CardPlayerChangeHuman, BattleCardPlayer.MessageName_CardPlayerChangeComputer,
        ]);

    public override void OnMessage(IVaelMessage message)
    {
        if (message.body is BattleHeroWordMessage word)
        {
            if (word.unit == null || word.unit == _unit)
                HeroWord(word.wordName, word.hero);
        }
        else if (message.body as Unit == _unit && _hpBarPanel != null)
        {
            if (message.name == BattleCardPlayer.MessageName_CardPlayerChangeHuman)
                _hpBarPanel.SetSpecialHpColor(_commanded);
            else
                _hpBarPanel.SetDefaultHpColor(_unit);
        }
    }

    public override void Update()
    {
        indicatorSet.Update();
        _focusCtrl.Update();
    }

    public override void OnDestroy() => RemoveWidgets();

    private void RemoveWidgets()
    {
        _hpBarPanel.Live()?.sceneObject.Destroy();
        _hpBarPanel = null;
    }
}
