/// <summary>What players see of a buff. Its own texts come first, then those of its class, then those of its skill.</summary>
public partial class Buff
{
    public virtual bool IsShowBattleIcon() => srcSkill?.infoSkill.misc.battleDisableBuffIcon != true;
    [ScriptHook(name = "IsShowBattleNameText")] public virtual bool IsShowBattlePopText() => srcSkill?.infoSkill.misc.battleDisabeBuffPopText != true;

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
        var name = Text("Buff", buffName, buffTypeName) ?? srcSkill?.skillInfo.GetSimpleNameText() ?? "";
        var part = srcSkill?.part;
        return part == null ? name : name + " (" + VaelLocalization.FormatDefault("FromFormat", PartDefine.GetNameText(part.sceneObject.name)) + ")";
    }

    /// <summary>From the character of the captain.</summary>
    public virtual string GetCaptainPersonalityNameText()
    {
        var captain = (unitOn as AssembleUnit).Live()?.heroCaptain;
        if (captain == null)
            return VaelLocalization.Format("Buff", "CaptainPersonalityBuffFormat", "");
        return VaelLocalization.Format("Buff", "CaptainPersonalityBuffFormat", VaelLocalization.GetCore("Personality", captain.personality))
            + " (" + VaelLocalization.FormatDefault("FromFormat", PartDefine.GetNameText(captain.sceneObject.name)) + ")";
    }

    public virtual string GetDescText() => Text("BuffDesc", buffName, buffTypeName) ?? srcSkill?.skillInfo.GetInfoText(false, out _) ?? "";
    public virtual string GetLeftTimeStr() => duration > 0 ? TimeUtils.FormatTime((int)MathF.Ceiling(leftTime)) : "";

    private string? Text(string type, params ReadOnlySpan<string?> keys)
    {
        foreach (var key in keys)
            if (!string.IsNullOrEmpty(key) && VaelLocalization.GetNullIfNull(type, key) is { } text)
                return text.Replace("{0}", varDisplayText, StringComparison.Ordinal);
        return null;
    }
}
