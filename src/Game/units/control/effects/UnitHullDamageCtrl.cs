/// <summary>Shows on a hull what it has lost: fires where it was hit, scars that grow, and the wreck that burns out.</summary>
public class UnitHullDamageCtrl(Unit unit)
{
    /// <summary>Below this share of its hull a ship shows its wounds.</summary>
    private const float WoundedShare = 0.66f;

    [IsPlayed] private const string Damage = "ModelHullDamage";

    private const float CellSize = 2;

    private readonly List<Fire> _fires = [];
    private readonly HashSet<(int, int)> _cells = [];
    private readonly HullScars _scars = new(() => unit.model, Damage);
    private int _most;

    /// <summary>What the hull had before the hit: repaired so far, the fire is out.</summary>
    private readonly record struct Fire(Effect effect, (int, int) cell, int hp);

    public void OnValid() => _most = unit.boundRadius switch { >= 8 => 8, >= 3 => 6, _ => 2 };

    /// <summary>A fire where the ship was hit, if that spot does not burn yet.</summary>
    public void OnHit(Vector2 point)
    {
        if (!DisplayEffectDetailOption.hullDamageEffect || unit.curHp >= unit.hp * 2 / 3 || _fires.Count > _most * Wounds() || FindCell(point) is not { } cell)
            return;
        var effect = EffectManager.CreateAttachEffect("HullDamagePiece", "*", unit.model!, unit.tempEffectNode!);
        if (effect == null)
            return;
        _cells.Add(cell);
        _fires.Add(new Fire(effect, cell, unit.curHp));
        effect.transform.position = point.WithDepth(0);
        effect.Play("CreateBurnEffect");
    }

    public void OnUpdate()
    {
        // One that leaves has no hull points any more, and is not scorched by that.
        if (!Battle.isPlaying || !unit.isValid)
            return;
        for (var i = _fires.Count - 1; i >= 0; i--)
            if (_fires[i].hp <= unit.curHp)
                PutOut(i);
        if (_scars.IsDue() && DisplayEffectDetailOption.hullDamageEffect)
            _scars.Show(1 - unit.curHp / (unit.hp * WoundedShare));
    }

    /// <summary>It leaves alive: its fires go out, its scars vanish with it.</summary>
    public void OnGoAway()
    {
        PutOutAll();
        _scars.Fix();
    }

    public void OnFree()
    {
        PutOutAll();
        _scars.Forget();
    }

    /// <summary>Shows the wreck in so many seconds. False when wounds are not shown at all.</summary>
    /// <param name="stays">The wreck is shown in any case, or it would pass for a living ship.</param>
    public bool OnDie(float time, bool stays = false)
    {
        PutOutAll();
        if (!stays && !DisplayEffectDetailOption.hullDamageEffect)
            return false;
        _scars.ShowWreck(time);
        return true;
    }

    /// <summary>How long the wreck is to be seen.</summary>
    public float OnWreckage(float time)
    {
        if (!DisplayEffectDetailOption.hullDamageEffect)
            return 0;
        _scars.BurnOut(time);
        return time;
    }

    /// <summary>The wreck stays.</summary>
    public void KeepWreck() => _scars.KeepWreck();

    private int Wounds() => unit.curHp < unit.hp / 3 ? 3 : unit.curHp < unit.hp * 2 / 3 ? 2 : 1;

    /// <summary>The spot a little inside the edge; when that burns, the next one further in.</summary>
    private (int, int)? FindCell(Vector2 point)
    {
        var center = unit.position.Flat();
        var inward = (center - point).Direction();
        point += inward;
        var hull = unit.model!.mainCollider;
        if (hull != null && !hull.Contains(point))
            point += inward * CellSize;
        for (var i = 0; i < 2; i++, point += inward * CellSize)
        {
            var place = (point - center).Turned(-unit.rotateZ) / CellSize;
            if (((int)place.X, (int)place.Y) is var cell && !_cells.Contains(cell))
                return cell;
        }

        return null;
    }

    private void PutOut(int index)
    {
        _fires[index].effect.Live()?.Free();
        _cells.Remove(_fires[index].cell);
        _fires.RemoveAt(index);
    }

    private void PutOutAll()
    {
        for (var i = _fires.Count - 1; i >= 0; i--)
            PutOut(i);
    }
}
