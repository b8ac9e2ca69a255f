/// <summary>All that is shown around one large unit: bars, words, marks, and its place in the picture.</summary>
public class BattleUnitInGameViewCtrl : UnitView
{
    private static readonly Color _commanded = VaelColor.HexStrToColor("40FF40FF");

    private readonly Queue<BattleHeroWordInstance> _heroWordQueue = [];
    private BattleHeroWordPanel? _heroWordPanel;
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
                _heroWordPanel = BattleInGameUIManager.CreateHeroWordPanel();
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
        _hpBarPanel.Live()?.sceneObject.Destroy();
    }

    public override void HeroWord(string wordName, Module? hero = null)
    {
        if (_heroWordPanel == null)
            return;
        var word = new BattleHeroWordInstance(_unit, hero, wordName);
        if (word.wordText == "" || _heroWordPanel.IsHeardElsewhere(word.wordText))
            return;
        if (!_heroWordPanel.showing || word.mode == BattleHeroWordMessage.Mode_Replace)
            _heroWordPanel.Show(word, word.duration);
        else if (word.mode == BattleHeroWordMessage.Mode_Queue)
            _heroWordQueue.Enqueue(word);
    }

    public override void HeroWordSkill(Skill skill, string wordName, Module? hero = null)
    {
        if (_heroWordPanel == null)
            return;
        var word = new BattleHeroWordInstance(_unit, hero, wordName, skill);
        _heroWordPanel.Show(word, word.duration);
    }

    public override void Awake() =>
        RegisterNsMultiMessage(Const.VaelMessageNamepace_Battle_1,
        [
            BattleHeroWordMessage.MessageName, BattleCardPlayer.MessageName_CardPlayerChangeHuman, BattleCardPlayer.MessageName_CardPlayerChangeComputer,
        ]);

    public override void OnMessage(IVaelMessage message)
    {
        if (message is BattleHeroWordMessage word)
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
        if (_heroWordPanel != null && !_heroWordPanel.showing && _heroWordQueue.TryDequeue(out var word) && word.timeoutTime >= EngineTime.time)
            _heroWordPanel.Show(word, word.duration);
        indicatorSet.Update();
        _focusCtrl.Update();
    }

    public override void OnDestroy() => RemoveWidgets();

    private void RemoveWidgets()
    {
        _heroWordQueue.Clear();
        _heroWordPanel.Live()?.sceneObject.Destroy();
        _hpBarPanel.Live()?.sceneObject.Destroy();
        _heroWordPanel = null;
        _hpBarPanel = null;
    }
}
