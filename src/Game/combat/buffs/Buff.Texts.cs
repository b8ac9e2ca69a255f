/// <summary>What players see of a buff. Its own texts come first, then those of its class, then those of its skill.</summary>
public partial class Buff
{
    public virtual bool IsShowBattleIcon() => srcSkill?.infoSkill.misc.battleDisableBuffIcon != true;
    [ScriptHook(name = "IsShowBattleNameText")] public virtual bool IsShowBattlePopText() => srcSkill?.infoSkill.misc.battleDisabeBuffPopText != true;

    /// <summary>The icon of what a captain's character does. Name and words are those of the captain.</summary>
    public const string OfCaptain = "Captain";

    public virtual Sprite? GetIcon()
    {
        foreach (var name in (string?[])[iconName, buffName])
            if (!string.IsNullOrEmpty(name) && IconCacheManager.GetIcon("GUI/BuffIcon", "BuffIcon/" + name) is var icon && icon != null)
                return icon;
        var ofSkill = srcSkill?.skillInfo.GetIcon();
        return ofSkill == null ? IconCacheManager.GetIcon("GUI/CommonIcon", "Unknown") : ofSkill;
    }

    /// <summary>None where its skill shows no words.</summary>
    public virtual string? GetNameTextInBattleScene(bool isCancel = false) =>
        IsShowBattlePopText() ? Text("BattleBuffName", nameTextKey, buffName, buffTypeName) ?? srcSkill?.skillInfo.GetSimpleNameText() ?? "" : null;

    public virtual string GetNameText()
    {
        var own = Text("Buff", buffName, buffTypeName);
        if (srcSkill is null)
            return own ?? (iconName == OfCaptain ? GetCaptainPersonalityNameText() : "");
        var name = own ?? srcSkill.skillInfo.GetSimpleNameText();
        // A simple ship is all one part, which has no name of its own.
        var part = srcSkill.part;
        var giver = srcSkill.unit is SimpleUnit ship ? SimpleUnitDefine.GetShortNameText(ship.unitName) : part == null ? "" : PartDefine.GetNameText(part.name);
        if (giver != "")
            name = TextUtils.WithRemark(name, VaelLocalization.FormatDefault("FromFormat", giver));
        return srcSkill.skillInfo.AddColorOnText(name, qualityColor: own is null, disableColor: false);
    }

    /// <summary>From the character of the captain.</summary>
    public virtual string GetCaptainPersonalityNameText()
    {
        var captain = (unitOn as AssembleUnit).Live()?.heroCaptain;
        if (captain == null)
            return VaelLocalization.Format("Buff", "CaptainPersonalityBuffFormat", "");
        var name = VaelLocalization.Format("Buff", "CaptainPersonalityBuffFormat", VaelLocalization.GetCore("Personality", captain.personality));
        var giver = VaelLocalization.FormatDefault("FromFormat", PartDefine.GetNameText(captain.sceneObject.name));
        return TextUtils.TextColor(TextUtils.WithRemark(name, giver), ConstCommon.partQualityColors[1]);
    }

    /// <summary>It stands below the name.</summary>
    public virtual string GetDescText()
    {
        var captain = iconName == OfCaptain ? (unitOn as AssembleUnit).Live()?.heroCaptain : null;
        return captain != null
            ? VaelLocalization.GetCore("AttributeDesc", "Personality_" + captain.personality)
            : Text("BuffDesc", buffName, buffTypeName) ?? srcSkill?.skillInfo.GetInfoText(false, out _, showCate: false, showName: false) ?? "";
    }

    public virtual string GetLeftTimeStr() => duration > 0 ? TimeUtils.FormatTime((int)MathF.Ceiling(leftTime)) : "";

    private string? Text(string type, params ReadOnlySpan<string?> keys)
    {
        foreach (var key in keys)
            if (!string.IsNullOrEmpty(key) && VaelLocalization.GetNullIfNull(type, key) is { } text)
                return text.Replace("{0}", varDisplayText, StringComparison.Ordinal);
        return null;
    }
}
