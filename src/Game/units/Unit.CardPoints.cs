/// <summary>The points with which a unit pays for its cards. What is no number (NaN) adds, takes and pays nothing.</summary>
public partial class Unit
{
    public float cardPoint, cardPointRps;

    // Written by buffs.
    public int cardPointMaxBuffAdd;
    public float cardPointRpsBuffAdd, cardPointRpsBuffPermanentAdd;

    public int cardPointMaxBuffed => cardPointMax + cardPointMaxBuffAdd;
    public float cardPointRpsBuffed => cardPointRps + cardPointRpsBuffPermanentAdd + cardPointRpsBuffAdd;

    public void CardPointAdd(float value, Unit? caster = null, IMedicSource? source = null)
    {
        value = Math.Min(value, cardPointMaxBuffed - cardPoint);
        if (!canBeTouched || !(value > 0))
            return;
        cardPoint += value;
        BattleRecordDispatcher.CardPointAdd(this, caster, value, source);
    }

    /// <summary>Pays, or is false and takes nothing.</summary>
    public bool CardPointCost(float value)
    {
        if (!GameState.isInBattle || !isAlive || !(value <= cardPoint))
            return false;
        cardPoint -= value;
        return true;
    }

    public void CardPointReduce(float value, Unit? caster, IDamageSource? source)
    {
        if (!canBeTouched || !(value > 0))
            return;
        cardPoint = Math.Max(0, cardPoint - value);
        BattleRecordDispatcher.CardPointReduce(this, caster, value, source);
    }
}
