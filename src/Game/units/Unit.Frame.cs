/// <summary>What a unit does by itself: once a frame, and once in each step of the bodies.</summary>
public partial class Unit
{
    /// <summary>Seconds between two repairs, and between two gains of card points.</summary>
    protected const float RecoverCycle = 0.5f;

    private float _repairTimer;
    protected float _cardTimer;

    public override void Update()
    {
        if (GameTime.pause)
            return;
        DropFreeUnits();
        NoteMotion();
        NotePose();
        unitCtrls.OnUpdate();
        if (!isAlive || !GameState.isInBattle || inTeleport)
            return;

        var seconds = GameTime.deltaTime;
        CountDownBans(seconds);
        if (CountDown(ref _buffDelay, seconds))
            buffList.Update();
        if (CountDown(ref _skillDelay, seconds))
            skillList.Update();
        CountDown(ref _weaponDelay, seconds);
        Repair(seconds);
        if (isLvLarge)
            CheckRelations(seconds);
    }

    public override void FixedUpdate()
    {
        if (GameTime.pause)
            return;
        NoteMotion();
        unitCtrls.OnFixedUpdate();
    }

    /// <summary>True at 0.</summary>
    private static bool CountDown(ref float timer, float seconds)
    {
        timer = Math.Max(0, timer - seconds);
        return timer == 0;
    }

    private void NotePose() => (position, rotateZ, up) = (transform.position, transform.angle, transform.up.WithDepth(0));

    private void NoteMotion()
    {
        if (rigid != null)
        {
            rigidVelocity = rigid.velocity;
            rigidAngularVelocity = rigid.angularVelocity;
        }
    }

    private void Repair(float seconds)
    {
        if (hpRpsBuffed < 1 || isForbidMedic)
            return;
        if (curHp >= hp)
        {
            _repairTimer = RecoverCycle;
            return;
        }

        _repairTimer -= seconds;
        if (_repairTimer >= 0)
            return;
        _repairTimer += RecoverCycle;
        var repaired = Math.Min((int)(hpRpsBuffed * RecoverCycle), hp - curHp);
        if (hpRpsBuffAdd >= 1)
            BattleRecordDispatcher.UnitRecover(this, repaired);
        curHp += repaired;
    }
}
