/// <summary>A mark in the colour of a part's best trait.</summary>
public class PartViewAffixBestImage : EngineComponent
{
    public Image? imageQuality;

    public void Show(DataPart dataPart)
    {
        var mark = imageQuality.Live() ?? Get<Image>()!;
        mark.enabled = dataPart.affixIds.Count > 0;
        if (mark.enabled)
            mark.color = ConstCommon.affixQualityColors[dataPart.affixIds.Select(InfoAffix.Get).Max(affix => affix?.quality) ?? 0];
    }
}

/// <summary>What a part is for, and a small bar for each trait in its colour.</summary>
public class PartViewAffixBarsPanel : EngineComponent
{
    public Image? imageCategory;
    public Image[] imageAffixs = [];

    // Their shapes, where they differ.
    public Sprite? spriteAffixPost, spriteAiffxPre;

    public void Show(DataPart dataPart)
    {
        if (imageCategory != null)
            imageCategory.sprite = IconCacheManager.GetIcon("GUI/CommonIcon/PartCategoryIcon", PartDefine.GetPositionCategory(dataPart.name));
        var count = dataPart.affixIds.Count;
        for (var i = 0; i < imageAffixs.Length; i++)
        {
            var bar = imageAffixs[i];
            bar.sceneObject.isActive = i < count;
            if (i >= count)
                continue;
            var affix = InfoAffix.Get(dataPart.affixIds[i]);
            bar.color = ConstCommon.affixQualityColors[affix?.quality ?? 0];
            bar.sprite = (affix?.isPreAffix == false ? spriteAffixPost : spriteAiffxPre).Live() ?? bar.sprite;
        }
    }

    public void Hide()
    {
        foreach (var bar in imageAffixs)
            bar.sceneObject.isActive = false;
    }
}
