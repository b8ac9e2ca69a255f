/// <summary>Tells by ear what the player may not see at once: a hull that gives way, a card that works, more enemies.</summary>
public class BattleSounds : VaelView
{
    private const float LowShield = 0.25f;

    /// <summary>Seconds until the same is told again: an order that reaches ten ships is one event.</summary>
    private const float Pause = 0.8f;

    /// <summary>Seconds until the same ship calls for help again: one that is mended all the time would never be silent.</summary>
    private const float CallPause = 10;

    /// <summary>Whoever is there by then was there from the beginning.</summary>
    private const float BeginTime = 5;

    private readonly Dictionary<string, float> _toldAt = [];
    private readonly HashSet<Unit> _lowHulls = [], _lowShields = [];
    private readonly Dictionary<Unit, float> _calledAt = [];
    private bool _isFull;

    public override void Awake()
    {
        RegisterNsMultiMessage(BattleMessage.NS, [BattleMessage.BattleStart, BattleCardTable.MessageName_BattleCardPlay]);
        RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (message is BattleRecordMessage record)
        {
            Tell(SoundOf(record));
        }
        else if (message.name == BattleMessage.BattleStart)
        {
            _toldAt.Clear();
            _lowHulls.Clear();
            _lowShields.Clear();
            _calledAt.Clear();
            _isFull = true;
            Tell("BattleBegin");
        }
        else if (message.body is BattleCardTable.UnitCardChangeMessage play && play.unit.playerId == BattlePlayerId.PlayerId_MainPlayer
            && play.unit != BattleHumanMainUnitSelect.mainUnit)
        {
            Tell("CardFriend");
        }
    }

    /// <summary>Points that can't grow any more are wasted.</summary>
    public override void Update()
    {
        if (!Battle.isRunning || BattleHumanMainUnitSelect.mainUnit.Live() is not { } ship)
            return;
        var isFull = ship.cardPoint >= ship.cardPointMaxBuffed;
        if (isFull && !_isFull)
            Tell("CardPointsFull");
        _isFull = isFull;
    }

    /// <summary>Once each time it has sunk so low.</summary>
    private static bool IsNews(HashSet<Unit> low, Unit unit, bool isLow)
    {
        if (isLow)
            return low.Add(unit);
        low.Remove(unit);
        return false;
    }

    private static bool IsCard(Skill? skill) => skill?.useMode is SkillUseMode.SelfCard or SkillUseMode.FriendCard;

    /// <summary>A card tells by ear what it is for.</summary>
    private static string SoundOf(Skill card) => card.infoSkill.category.sound is not "" and var own ? own : card.cardMainUsage switch
    {
        CardUsageType.Shield or CardUsageType.Defence => "CardDefence",
        CardUsageType.Recover => "Repair",
        CardUsageType.Debuff => "CardHarm",
        _ => "CardAttack",
    };

    /// <summary>Its hull gives way, but holds. It loses its points right after this was told.</summary>
    private bool Calls(Unit ship, int lost)
    {
        var left = ship.curHp - lost;
        if (!IsNews(_lowHulls, ship, BattleUIHpBar.IsHullLow(ship, left)) || left <= 0
            || (_calledAt.TryGetValue(ship, out var time) && time + CallPause > GameTime.time))
            return false;
        _calledAt[ship] = GameTime.time;
        return true;
    }

    /// <summary>One that breaks is heard by itself. It, too, loses its points right after this was told.</summary>
    private static bool IsLow(Shield shield, int lost) => shield.curHp - lost is > 0 and var left && left < shield.hp * LowShield;

    private string SoundOf(BattleRecordMessage record)
    {
        if (record.recordType is BattleRecordType.MissileDie)
            return "MissileShotDown";
        if (record.recordType is BattleRecordType.SkillCast)
            return IsCard(record.skill) && record.srcUnit!.playerId == BattlePlayerId.PlayerId_MainPlayer ? SoundOf(record.skill!) : "";
        if (record.targetUnit.Live() is not { isLvLarge: true } ship)
            return "";
        if (ship.playerId != BattlePlayerId.PlayerId_MainPlayer)
            return record.recordType is BattleRecordType.UnitValid && BattleFramework.gameTimer > BeginTime ? "FleetArrive" : "";

        return record.recordType switch
        {
            BattleRecordType.ForbidMove or BattleRecordType.ForbidWeapon or BattleRecordType.ForbidSkill => "Stunned",
            // Its card has told it already.
            BattleRecordType.BuffAdd when record.goodOrBad && record.srcUnit == ship && IsCard(record.damageSource as Skill) => "",
            BattleRecordType.BuffAdd when !string.IsNullOrEmpty(record.buff?.GetNameTextInBattleScene()) => record.goodOrBad ? "BuffGood" : "BuffBad",
            BattleRecordType.MedicShield => "ShieldCharge",
            BattleRecordType.DamageUnit when Calls(ship, record.value) => "HullLow",
            BattleRecordType.DamageShield when ship.shield != null && IsNews(_lowShields, ship, IsLow(ship.shield, record.value)) => "ShieldLow",
            _ => "",
        };
    }

    private void Tell(string sound)
    {
        if (sound == "" || _toldAt.GetValueOrDefault(sound, -Pause) + Pause > GameTime.time)
            return;
        _toldAt[sound] = GameTime.time;
        ZTAudioPlayer.PlayBattle(sound);
    }
}
