/// <summary>What players read of a skill in full.</summary>
public partial class SkillInfo
{
    public string GetInfoText(bool showAttrDetail, out string textAttrDetail, bool showCate = true, bool showName = true)
    {
        textAttrDetail = "";
        return GetNameText(showCate);
    }
}
