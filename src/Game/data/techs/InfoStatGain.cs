using System.Xml.Serialization;

/// <summary>What a hero or a ship can be good at.</summary>
public enum StatGainType
{
    Attack, AttackMine, ShieldHp, ShieldHpRps, ShieldDefence, Hp, HpRps, HpRecover, Defence, MoveSpeed, Armor, SkillAttr,
    C4UCreateAttack, C4UCreateDefence, C4UCreateHp, CardPointInit, CardPointMax, CardPointRps,
    Mine, Prospect, Trade, Storage, Negotiate, Maraud, Garrison, Manage, Product, Personnel,
}

/// <summary>What one point of a talent gives.</summary>
[XmlRoot("StatGain")]
public class InfoStatGain
{
    /// <summary>In the order of <see cref="StatGainType"/>.</summary>
    public static InfoStatGainList gainList = [];

    [XmlElement("Item")] public Item[] items = [];

    public class Item
    {
        [XmlAttribute, HasNoEffect("armour is a matter of Defence", when = nameof(type), value = StatGainType.Armor)] public StatGainType type;
        [XmlAttribute] public float percent, percentLevelUp;

        [XmlAttribute, HasNoEffect("only a percentage counts here", when = nameof(needsPercent))]
        public float fix, fixLevelUp;

        /// <summary>Attacks and the hulls of craft gain no fixed amount, other whole numbers only beside a percentage.</summary>
        public bool needsPercent => type is StatGainType.Attack or StatGainType.AttackMine or StatGainType.C4UCreateAttack or StatGainType.C4UCreateHp
            || percent + percentLevelUp <= 0 && type is not (StatGainType.MoveSpeed or StatGainType.CardPointInit or StatGainType.CardPointMax
                or StatGainType.CardPointRps or StatGainType.SkillAttr or StatGainType.C4UCreateDefence);
    }

    public static bool Init() => Tables.Load<InfoStatGainList>("Data/Define", "StatGain", list => gainList = list);

    public static InfoStatGain Get(StatGainType stat) => gainList[(int)stat];
}

[XmlRoot("StatGainList")]
public class InfoStatGainList : List<InfoStatGain>;
