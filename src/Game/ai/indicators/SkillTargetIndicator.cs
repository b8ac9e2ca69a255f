/// <summary>Shows on the field whom a skill is for.</summary>
public abstract class SkillTargetIndicator : EngineComponent
{
    protected static readonly Color foe = VaelColor.HexStrToColor("FF7A6AFF"), friend = VaelColor.HexStrToColor("6FE0A0FF");

    /// <summary>None while it is hidden.</summary>
    public Skill? skill { get; private set; }

    protected ISkillTargetFinder finder { get; private set; } = null!;

    public virtual void Show(Skill skill, ISkillTargetFinder finder)
    {
        this.skill = skill;
        this.finder = finder;
        sceneObject.isActive = true;
    }

    /// <param name="force">At once, because the battle is over.</param>
    public void Hide(bool force = false)
    {
        // Or an earlier cast would hide what the next skill shows here.
        BattleTimer.RemoveTimer(this);
        var left = skill is null ? 0 : OnHide(force);
        skill = null;
        if (left > 0 && !force)
            BattleTimer.DelayCall(this, left, static i => i.sceneObject.isActive = false);
        else
            sceneObject.isActive = false;
    }

    /// <summary>Returns for how many seconds there is still something to see, such as marks that fade.</summary>
    protected virtual float OnHide(bool force) => 0;

    /// <summary>The skill begins; the marks stay for a moment.</summary>
    public virtual void Cast(float castStayTime) => BattleTimer.DelayCall(this, castStayTime, static i => i.Hide());

    public override void LateUpdate()
    {
        if (skill is null)
            return;
        var ship = skill.CheckUnit();
        if (ship != null)
            Draw(ship);
        else
            Hide();
    }

    protected abstract void Draw(Unit ship);

    /// <summary>A ring that turns around a ship, clockwise.</summary>
    /// <param name="radius">Of a ship around which the ring has its own size.</param>
    protected static void Mark(SpriteRenderer ring, Unit target, float radius = 4, float degreesPerSecond = 30)
    {
        ring.color = ColorOf(target);
        ring.transform.position = target.position.Flat().WithDepth(0);
        ring.transform.localScale = new Vector3(target.boundRadius / radius * 0.1f) with { Z = 1 };
        ring.transform.angle -= degreesPerSecond * GameTime.deltaTime;
    }

    protected static Color ColorOf(Unit target) => target.playerId == BattlePlayerId.PlayerId_MainPlayer ? friend : foe;
}

/// <summary>Arrows from the ship to its target, and a ring that turns around that.</summary>
public class SkillIndicatorTargetArrowSingle : SkillTargetIndicator
{
    /// <summary>The arrows begin and end so many radii from the middle of the ship and of its target.</summary>
    public float UNIT_DIS_FACTORS_SRC = 1, UNIT_DIS_FACTOR = 1.7f;

    // The ring: degrees in a second, and the radius of a ship around which it has its own size.
    public float CIRCLE_ROTATE_SPEED = 30;
    public float REF_CIRCLE_SIZE = 4;

    public MarkRow arrows;
    public SpriteRenderer targetCircle;

    protected override void Draw(Unit ship)
    {
        var target = finder.GetUnit();
        var isShown = finder.IsTargetFound() && target != null;
        arrows.sceneObject.isActive = isShown && target != ship;
        targetCircle.sceneObject.isActive = isShown;
        if (!isShown)
            return;
        arrows.color = ColorOf(target!);
        var (from, to) = (ship.position.Flat(), target!.position.Flat());
        var way = (to - from).Direction();
        arrows.from = from + way * (ship.boundRadius * UNIT_DIS_FACTORS_SRC);
        arrows.to = to - way * (target.boundRadius * UNIT_DIS_FACTOR);
        Mark(targetCircle, target, REF_CIRCLE_SIZE, CIRCLE_ROTATE_SPEED);
    }
}
