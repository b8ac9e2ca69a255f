/// <summary>One line of a captain, in words that suit the character.</summary>
public class BattleHeroWordInstance
{
    public readonly string wordText;

    public readonly Unit unit;
    public readonly Module? hero;
    public readonly string emoji;
    public readonly float timeout, duration;
    public readonly string mode;

    /// <summary>When a line that waits is too late.</summary>
    public readonly float timeoutTime;

    /// <summary>Empty when there is nothing to say.</summary>
    public BattleHeroWordInstance(Unit unit, Module? hero, string wordTypeName) : this(unit, hero, wordTypeName, prob: true)
    {
    }

    /// <summary>Names the skill, whatever else is said.</summary>
    public BattleHeroWordInstance(Unit unit, Module? hero, string wordTypeName, Skill skill) : this(unit, hero, wordTypeName, prob: false)
    {
        var name = skill.skillInfo.GetSimpleNameText();
        mode = BattleHeroWordMessage.Mode_Replace;
        if (wordText == "")
        {
            wordText = name;
            return;
        }

        var quality = ConstCommon.normalColors[Math.Min(skill.part.Live()?.quality ?? 1, ConstCommon.normalColors.Length - 1)];
        var colored = TextUtils.TextColor(name, Color.Lerp(Color.white, quality, 0.5f));
        wordText += " " + VaelLocalization.FormatScene("BattleHeroWordSpecial", "SkillNameFormat", colored);
    }

    private BattleHeroWordInstance(Unit unit, Module? hero, string wordTypeName, bool prob)
    {
        this.unit = unit;
        this.hero = hero.Live() ?? (unit as AssembleUnit).Live()?.heroCaptain;
        string[] who = this.hero == null ? [""] : [this.hero.wordCharacter, this.hero.personality];
        wordText = InfoHeroWordLang.Find(wordTypeName, who, prob, out emoji, out duration, out mode, out timeout);
        timeoutTime = EngineTime.time + timeout;
    }

    public Sprite? avatar =>
        hero == null ? null : PartDefine.GetIcon(hero.sceneObject.name) is { Length: > 0 } icon ? IconCacheManager.GetIcon("GUI/PartIcon", icon) : null;
}
