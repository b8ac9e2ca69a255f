/// <summary>Opens the shields of all large ships of the side, and hardens them for a while.</summary>
public class SkillQunTiHuDun : Skill
{
    /// <summary>How full they are, and points on top.</summary>
    [Value(grows = true)] public float percent = 50;

    [Value(grows = true)] public int shieldHp = 3000, defence = 20;

    private readonly List<(KeptUnit ship, Shield shield)> _hardened = [];

    public override void OnNew() => mode = SkillCastMode.Trigger;

    public override void OnStartCast()
    {
        foreach (var ship in UnitManager.GetLargeUnits(unit.playerId))
        {
            if (ship == null || !ship.isAlive || ship.shield == null)
                continue;
            // Who stands better than that keeps it.
            var stood = ship.shield.IsWork() ? ship.shield.curHp : 0;
            ship.shield.Open();
            ship.shield.defenceBuffAdd += defence;
            ship.shield.curHp = Math.Max(stood, Math.Min(ship.shield.hp, (int)(percent / 100 * ship.shield.hp) + shieldHp));
            _hardened.Add((new KeptUnit(ship), ship.shield));
            ship.EffectAction(infoSkill.castEffect.receiverAction);
        }
    }

    public override void OnEndCast()
    {
        // A new life begins without what the last one had.
        foreach (var (kept, shield) in _hardened)
            if (kept.Live() is var ship && ship != null && shield != null)
            {
                shield.defenceBuffAdd -= defence;
                ship.EffectActionStop(infoSkill.castEffect.receiverAction);
            }

        _hardened.Clear();
    }
}
