/// <summary>A mark in the colour of a part's best trait.</summary>
public class PartViewAffixBestImage : EngineComponent
{
    public Image? imageQuality;

    public void Show(DataPart dataPart)
    {
        var mark = imageQuality.Live() ?? Get<Image>()!;
        var best = dataPart.activeAffixes.MaxBy(affix => affix.quality);
        mark.enabled = best is not null;
        if (best is not null)
            mark.color = ConstCommon.affixQualityColors[best.quality];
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
        InfoAffix[] traits = [.. dataPart.activeAffixes];
        for (var i = 0; i < imageAffixs.Length; i++)
        {
            var bar = imageAffixs[i];
            bar.sceneObject.isActive = i < traits.Length;
            if (i >= traits.Length)
                continue;
            bar.color = ConstCommon.affixQualityColors[traits[i].quality];
            bar.sprite = (traits[i].isPreAffix ? spriteAiffxPre : spriteAffixPost).Live() ?? bar.sprite;
        }
    }

    public void Hide()
    {
        foreach (var bar in imageAffixs)
            bar.sceneObject.isActive = false;
    }
}
