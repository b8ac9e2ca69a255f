/// <summary>One thing that a ship has in mind, drawn on the field. Whoever opened it last may aim and close it; it closes by itself after a while.</summary>
public abstract class UnitAIActionIndicator
{
    protected const float DefaultShowTime = 5, Inset = 0.25f;

    protected readonly Unit unit;
    protected readonly PositionIndicatorBatch batch;

    protected UnitAIActionIndicator(Unit unit)
    {
        this.unit = unit;
        batch = new PositionIndicatorBatch(Draw, () => isThere);
    }

    protected object? caller { get; private set; }

    /// <summary>Whether what it shows still exists.</summary>
    protected virtual bool isThere => unit.isAlive;

    public bool inShown => batch.inShown;
    public bool IsInShown(object caller) => inShown && Caller.IsSame(this.caller, caller);

    /// <summary>While it is shown, only its caller may change it.</summary>
    public bool IsFor(object caller) => !inShown || IsInShown(caller);

    /// <summary>No matter who opened it.</summary>
    public void Close() => batch.HideAll(0);

    public void Close(object caller)
    {
        if (Caller.IsSame(this.caller, caller))
            Close();
    }

    /// <summary>Its caller is forgotten, too.</summary>
    public virtual void ForceClose()
    {
        batch.Clear();
        caller = null;
    }

    public void ForceClose(object caller)
    {
        if (Caller.IsSame(this.caller, caller))
            ForceClose();
    }

    public virtual void Update()
    {
        if (!batch.Update())
            caller = null;
    }

    protected void Open(object caller, float showTime, params ReadOnlySpan<(string label, string kind)> marks)
    {
        batch.Clear();
        this.caller = caller;
        foreach (var (label, kind) in marks)
            batch.AddIndicator(unit.positionIndicatorCtrl.Get(kind), label);
        if (showTime > 0)
            batch.HideAll(showTime);
    }

    protected abstract void Draw(PositionIndicator indicator, string label);
}

/// <summary>An arrow from the ship to a place or to another ship, with a word beside it.</summary>
public abstract class UnitAIActionIndicator_Way(Unit unit) : UnitAIActionIndicator(unit)
{
    protected const string ArrowLineLabel = "Arrow", TextLabel = "Text";

    private const float ArrowLineWidth = 1, SmallArrowLineWidth = 0.65f, TextSize = 0.35f, LineOffset = 2.5f;

    private float _width, _offset;

    protected Color color { get; private set; }
    private string _text = "";

    protected static string ArrowKind(bool small) => small ? PositionIndicatorCtrl.DefaultType_ArrowLineSmall : PositionIndicatorCtrl.DefaultType_ArrowLine;

    protected void Style(Color color, string text, bool smallArrow, float arrowPositionOffset)
    {
        this.color = color;
        _text = text;
        _width = smallArrow ? SmallArrowLineWidth : ArrowLineWidth;
        _offset = arrowPositionOffset;
    }

    /// <summary>Between hulls that touch, and to a goal below the ship, nothing is drawn: no rings either.</summary>
    /// <param name="gap">Between the arrow and its goal.</param>
    protected bool HasRoom(Vector3 goal, float gap) => (goal - unit.position).Flat().Length() >= unit.boundRadius - Inset + gap;

    /// <param name="gap">As for <see cref="HasRoom"/>.</param>
    protected void DrawWay(PositionIndicator indicator, string label, Vector3 goal, float gap)
    {
        var (ahead, start) = ((goal - unit.position).Flat().Direction(), unit.boundRadius - Inset);

        // The side that lies higher on the screen. Words stand below the arrow, and level, so that they can be read on every course.
        var side = new Vector2(-ahead.Y, ahead.X);
        if (side.Y < 0)
            side = -side;
        var aside = side * (_offset * LineOffset);
        var (from, to) = (unit.position.Flat() + ahead * start + aside, goal.Flat() - ahead * gap + aside);
        if (label == ArrowLineLabel)
            indicator.Show(_width, from.WithDepth(0), to.WithDepth(0), color);
        else if (label == TextLabel)
            indicator.Show(TextSize, ((from + to) / 2 - side).WithDepth(0), Vector3.UnitY, color, _text);
    }
}

/// <summary>Whom the ship attacks, helps or watches.</summary>
public class UnitAIActionIndicator_Target(Unit unit) : UnitAIActionIndicator_Way(unit)
{
    private Unit? _target;

    protected override bool isThere => base.isThere && _target != null && _target.isAlive && HasRoom(_target.position, gap);
    private float gap => _target!.boundRadius - Inset;

    public void Open(object caller, Color color, string text, bool smallArrow, bool unitTargetCircle, bool endTargetCircle, float arrowPositionOffset)
    {
        Style(color, text, smallArrow, arrowPositionOffset);
        _target = null;
        Open(caller, DefaultShowTime,
        [
            .. text == "" ? [] : new[] { (TextLabel, PositionIndicatorCtrl.DefaultType_Text) },
            .. unitTargetCircle ? new[] { ("Unit", PositionIndicatorCtrl.DefaultType_Circle) } : [],
            .. endTargetCircle ? new[] { ("End", PositionIndicatorCtrl.DefaultType_Circle) } : [],
            (ArrowLineLabel, ArrowKind(smallArrow)),
        ]);
    }

    public void SetTarget(object caller, Unit? target)
    {
        if (IsFor(caller))
            _target = target;
    }

    public override void ForceClose()
    {
        base.ForceClose();
        _target = null;
    }

    protected override void Draw(PositionIndicator indicator, string label)
    {
        if (label is "Unit" or "End")
            Ring(indicator, label == "Unit" ? unit : _target!);
        else
            DrawWay(indicator, label, _target!.position, gap);
    }

    private void Ring(PositionIndicator indicator, Unit around) => indicator.Show(around.boundRadius - Inset, around.position, Vector3.Zero, color);
}

/// <summary>Where the ship goes. A second arrow can show something beside it.</summary>
public class UnitAIActionIndicator_Move : UnitAIActionIndicator_Way
{
    private const float MoveTargetSize = 2, Gap = MoveTargetSize + 0.4f, SublineWidth = 0.65f;

    private readonly PositionIndicatorBatch _subline;
    private Vector3 _target = ConstBattle.InvalidVector, _sublineBegin = ConstBattle.InvalidVector, _sublineEnd = ConstBattle.InvalidVector;
    private Color _sublineColor;

    public UnitAIActionIndicator_Move(Unit unit) : base(unit) => _subline = new PositionIndicatorBatch(
        (indicator, _) => indicator.Show(SublineWidth, _sublineBegin, _sublineEnd, _sublineColor),
        () => hasGoal && !ConstBattle.IsInvalidVector(_sublineBegin) && !ConstBattle.IsInvalidVector(_sublineEnd));

    protected override bool isThere => hasGoal && HasRoom(_target, Gap);
    private bool hasGoal => base.isThere && !ConstBattle.IsInvalidVector(_target);

    public void Open(object caller, Color color, string text, bool smallArrow, float arrowPositionOffset)
    {
        Style(color, text, smallArrow, arrowPositionOffset);
        _target = ConstBattle.InvalidVector;
        Open(caller, DefaultShowTime,
        [
            .. text == "" ? [] : new[] { (TextLabel, PositionIndicatorCtrl.DefaultType_Text) },
            (ArrowLineLabel, ArrowKind(smallArrow)),
            ("Move", PositionIndicatorCtrl.DefaultType_MoveTarget),
        ]);
    }

    public void OpenSubline(Color color)
    {
        _sublineColor = color;
        _sublineBegin = ConstBattle.InvalidVector;
        _sublineEnd = ConstBattle.InvalidVector;
        _subline.AddIndicator(unit.positionIndicatorCtrl.Get(PositionIndicatorCtrl.DefaultType_ArrowLineSmall), "Subline");
        _subline.HideAll(DefaultShowTime);
    }

    public void SetTarget(object caller, Vector3 target)
    {
        if (IsFor(caller))
            _target = target;
    }

    public void SetSubline(object caller, Vector3 begin, Vector3 end)
    {
        if (IsFor(caller))
            (_sublineBegin, _sublineEnd) = (begin, end);
    }

    // Both arrows.
    public void CloseAll(object caller)
    {
        if (Caller.IsSame(this.caller, caller))
            CloseAll();
    }

    public void CloseAll()
    {
        Close();
        _subline.HideAll(0);
    }

    public void ForceCloseAll()
    {
        base.ForceClose();
        _subline.Clear();
    }

    public override void ForceClose() => ForceCloseAll();

    public override void Update()
    {
        _subline.Update();
        base.Update();
    }

    protected override void Draw(PositionIndicator indicator, string label)
    {
        if (label == "Move")
            indicator.Show(MoveTargetSize, _target, Vector3.Zero, color);
        else
            DrawWay(indicator, label, _target, Gap);
    }
}

/// <summary>How far the guns reach, and how near others may come.</summary>
public class UnitAIActionIndicator_AttackRange(Unit unit) : UnitAIActionIndicator(unit)
{
    private static readonly Color _near = new(1, 0.85f, 0.5f, 0.6f), _far = new(0.55f, 1, 0.7f);

    private float _stayOut, _reach;

    public void Open(object caller)
    {
        var ai = unit.aiLogic.unitAI!;
        _stayOut = ai.stayOutDistance + unit.boundRadius;
        _reach = ai.fireDistance + unit.boundRadius;
        Open(caller, DefaultShowTime, ("Near", PositionIndicatorCtrl.DefaultType_Sector), ("Far", PositionIndicatorCtrl.DefaultType_Sector));
    }

    protected override void Draw(PositionIndicator indicator, string label)
    {
        var (inner, outer, color) = label == "Near" ? (0f, _stayOut, _near) : (_stayOut, _reach, _far);
        indicator.Show(unit.fireAngle, unit.position, (unit.up * outer) with { Z = inner }, color);
    }
}

/// <summary>A ring around the ship itself, and a word above or below it.</summary>
public class UnitAIActionIndicator_SelfMark(Unit unit) : UnitAIActionIndicator(unit)
{
    private const float TextSize = 0.35f, SignsHeight = 5;

    /// <summary>Whether something else lies over a place of the field, and so much around it.</summary>
    public static Func<Vector2, Vector2, bool> isCovered = static (_, _) => false;

    static UnitAIActionIndicator_SelfMark() => GameLoop.onReset += () => isCovered = static (_, _) => false;

    private static readonly Vector2 _wordSize = new(16, 3);

    private Color _color;
    private string _text = "";
    private bool _alphaAnim;
    private float _timer;
    private int _side;

    public void Open(object caller, Color color, string text, bool alphaAnim, bool autoHide)
    {
        _color = color;
        _text = text;
        _alphaAnim = alphaAnim;
        _timer = 0;
        _side = 1;
        (string, string) circle = ("Circle", PositionIndicatorCtrl.DefaultType_Circle);
        Open(caller, autoHide ? DefaultShowTime : 0, text == "" ? [circle] : [circle, ("Text", PositionIndicatorCtrl.DefaultType_Text)]);
    }

    public override void Update()
    {
        _timer += GameTime.deltaTime * 2;
        base.Update();
    }

    protected override void Draw(PositionIndicator indicator, string label)
    {
        if (label == "Text")
        {
            DrawWord(indicator);
            return;
        }

        var alpha = _alphaAnim ? 0.5f + EngineMath.PingPong(_timer, 0.5f) : _color.a;
        indicator.Show(unit.boundRadius - Inset, unit.position, Vector3.Zero, _color.WithAlpha(alpha));
    }

    /// <summary>Over the signs at its bow, or below its bars when the signs of an enemy lie there.</summary>
    private void DrawWord(PositionIndicator indicator)
    {
        if (isCovered(PlaceOfWord(_side).Flat(), _wordSize) && !isCovered(PlaceOfWord(-_side).Flat(), _wordSize))
            _side = -_side;
        indicator.Show(TextSize, PlaceOfWord(_side), Vector3.UnitY, _color, _text);
    }

    private Vector3 PlaceOfWord(int side) => unit.position + new Vector3(0, side * (unit.boundRadius * 1.1f + SignsHeight), 0);
}
