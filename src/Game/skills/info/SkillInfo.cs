/// <summary>A skill as a part brings it: which one, how strong, and what characteristics made of it.</summary>
public class SkillInfo(IPartProperty part, string name, int quality, int levelAdd, int starAdd, string remark)
{
    public string name = name, remark = remark;
    public bool valid;
    public IPartProperty partLevel = part;
    public int quality = quality, levelAdd = levelAdd, starAdd = starAdd;
    public float duration, cooldown, prepareTime;
    public int cardPointCost, maxCastCount;

    // Written by CharacteristicsList.GetCharSkillGain, then applied.
    public int levelCharAdd, starCharAdd, specialUp, attackCountCharAdd, maxCastCountCharAdd, cardPointCostCharSub;
    public float attrAddPercentChar, durationCharAdd, cooldownCharSub, cooldownCharSubPercent, cardPointCostCharSubPercent;

    public InfoSkill infoSkill => InfoSkill.Get(name)!;
    public int star => 0;
    public int level => 0;

    public void ApplySkillAttr(Unit? unit, Part? part) { }

    // Texts, for cards, buffs and screens.
    public string GetNameText(bool showCate = true, bool showLevel = true) => "";
    public string GetSimpleNameText() => "";
    public string GetInfoText(bool showAttrDetail, out string textAttrDetail, bool showCate = true, bool showName = true)
    {
        textAttrDetail = "";
        return "";
    }
    public bool HasQualityColor(ref Color color) => false;
    public Sprite? GetIcon() => null;
}
