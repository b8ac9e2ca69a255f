using System.Globalization;

/// <summary>What is said of each record, and in which colour.</summary>
public partial class BattleTextPopManager
{
    private const int DAMAGE_HULL = 0, DAMAGE_SHIELD = 1, MEDIC_HULL = 2, MEDIC_SHIELD = 3;
    private const int STATE_GOOD = 4, STATE_BAD = 5, SPECIAL_GOOD = 6, SPECIAL_BAD = 7, PLAYER_COLOR_SIZE = 8;

    /// <summary>Of all words: numbers have the colours.</summary>
    private const string Pale = "FFE6ACFF";

    // First what happens to the player's own side, then to the others.
    private static readonly Color[] _colorType = [.. new[]
    {
        "FF5A46FF", "FF7C7CFF", "7FE0A0FF", "3CA1FFFF", Pale, Pale, Pale, Pale,
        "00FFFFFF", "A8FAFDFF", "7FE0A0FF", "3CA1FFFF", Pale, Pale, Pale, Pale,
    }.Select(VaelColor.HexStrToColor)];

    /// <summary>Rocks that are drilled are no loss of the player's.</summary>
    private static Color ColorOf(int slot, Unit unit) => _colorType[slot + (unit.playerId == BattlePlayerId.PlayerId_MainPlayer ? 0 : PLAYER_COLOR_SIZE)];

    private void Tell(BattleRecordMessage record, Unit unit)
    {
        switch (record.recordType)
        {
            case BattleRecordType.DamageUnit:
                Count(unit, DAMAGE_HULL, record.value, unit.hp, record.crit);
                break;
            case BattleRecordType.DamageShield when unit.shield != null:
                Count(unit, DAMAGE_SHIELD, record.value, unit.shield.hp, record.crit);
                break;
            case BattleRecordType.MedicUnit or BattleRecordType.UnitRecover:
                Count(unit, MEDIC_HULL, record.value, unit.hp, record.crit);
                break;
            case BattleRecordType.MedicShield when unit.shield != null:
                Count(unit, MEDIC_SHIELD, record.value, unit.shield.hp, record.crit);
                break;

            case BattleRecordType.DamageUnitImmune or BattleRecordType.DamageUnitDeflect or BattleRecordType.DamageShieldImmune:
                Say(unit, STATE_GOOD, Word(record), OwnScale);
                break;
            // Craft dodge all the time.
            case BattleRecordType.DamageUnitDodge or BattleRecordType.DamageUnitDodgeLarge when unit.isLvLarge || mode == MODE_ALL:
                Say(unit, STATE_GOOD, Word(record), SmallScale);
                break;
            case BattleRecordType.DamageShieldAbsorb:
                Say(unit, STATE_GOOD, $"{Word(record)}+{NumberText(record.value)}", OwnScale);
                break;
            case BattleRecordType.ForbidSkill or BattleRecordType.ForbidWeapon or BattleRecordType.ForbidMove or BattleRecordType.ForbidMedic:
                Say(unit, STATE_BAD, Word(record), OwnScale, longTime: true);
                break;

            case BattleRecordType.BuffAdd when record.buff is { duration: > 0 } buff && buff.buffGetMode != BuffGetMode.Aura:
                SayBuff(unit, record, buff);
                break;
            // Whoever wants to read everything.
            case BattleRecordType.BuffCancel when mode == MODE_ALL && record.buff is { duration: > 0 } buff && buff.buffGetMode != BuffGetMode.Aura
                && (BuffCancelReason)record.dataInt is BuffCancelReason.TimeUp or BuffCancelReason.Cancel:
                SayBuff(unit, record, buff);
                break;
            case BattleRecordType.BuffDispel:
                Say(unit, record.goodOrBad ? STATE_BAD : STATE_GOOD, Word(record), SmallScale, longTime: true);
                break;

            case BattleRecordType.CardPointAdd:
                Say(unit, SPECIAL_GOOD, Word(record, Points(record)), OwnScale);
                break;
            case BattleRecordType.CardPointRecover:
                Say(unit, SPECIAL_GOOD, Word(record, Points(record)), MinScale);
                break;
            case BattleRecordType.CardPointReduce:
                Say(unit, SPECIAL_BAD, record.damageSource is Skill thief
                    ? VaelLocalization.FormatScene("BattleRecord", "CardPointTaken", NameOf(thief.unit), Points(record))
                    : Word(record, Points(record)), OwnScale);
                break;
            case BattleRecordType.UserDefine:
                var good = record.special ? SPECIAL_GOOD : STATE_GOOD;
                var text = VaelLocalization.GetEmptyIfNull(VaelLocalization.Scene, "BattleRecordUserDefine", record.userDefineName ?? "");
                Say(unit, record.goodOrBad ? good : good + 1, text, record.special ? 1 : OwnScale, longTime: true);
                break;
        }
    }

    private static string Word(BattleRecordMessage record) => VaelLocalization.GetEmptyIfNull(VaelLocalization.Scene, "BattleRecord", $"{record.recordType}");
    private static string Word(BattleRecordMessage record, string value) => VaelLocalization.FormatScene("BattleRecord", $"{record.recordType}", value);
    private static string Points(BattleRecordMessage record) => record.valueFloat.ToString("0.#", CultureInfo.InvariantCulture);

    private void SayBuff(Unit unit, BattleRecordMessage record, Buff buff)
    {
        // A whole wing that gets the same buff would fill the field with words. And a card that was played has told its name, but not its end.
        var isOver = record.recordType == BattleRecordType.BuffCancel;
        if (unit.isLvLarge && buff.GetNameTextInBattleScene(isOver) is { Length: > 0 } name && (isOver || name != buff.srcSkill?.skillInfo.GetSimpleNameText()))
            Say(unit, record.goodOrBad ? STATE_GOOD : STATE_BAD, Word(record, name), SmallScale, longTime: true);
    }

    private void Say(Unit unit, int slot, string text, float scale, bool longTime = false)
    {
        if (text != "")
            ShowWord(unit, slot, text, scale, longTime);
    }

    private void Count(Unit unit, int slot, int amount, int full, bool crit)
    {
        if (amount <= 0)
            return;
        var item = ItemOf(unit);
        var burst = item.bursts[crit ? slot + MEDIC_SHIELD + 1 : slot];
        burst.total += amount;
        burst.count++;
        if (burst.start + BurstTime < GameTime.time)
        {
            burst.amount = 0;
            burst.start = GameTime.time;
            burst.number = default;
        }

        burst.amount += amount;

        var percent = burst.amount * 100f / Math.Max(full, 1);
        var isDamage = slot is DAMAGE_HULL or DAMAGE_SHIELD;
        if (mode == MODE_AUTO && isDamage && (percent < MinPercent || burst.amount < burst.total / burst.count * MinShareOfAverage))
            return;
        var scale = percent < FullSizePercent ? EngineMath.Lerp(MinScale, 1, percent / FullSizePercent) : OwnScale;
        if (burst.number.isThere)
            burst.number.pop!.Change(NumberText(burst.amount));
        else
            burst.number = ShowNumber(unit, item, slot, NumberText(burst.amount), scale, crit);
    }

    private static string NameOf(Unit unit) => unit is AssembleUnit ? BattleUnitIconPanel.NameOf(unit) : SimpleUnitDefine.GetShortNameText(unit.unitName);
}
