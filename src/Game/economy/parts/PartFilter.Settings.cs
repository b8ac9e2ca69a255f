// Each returns the filter, so that one condition follows another.
public partial class PartFilter
{
    private const int Unlimited = 999999;

    public PartFilter SetPartSub(PartSub partSub) => partSub == PartSub._Error ? UnsetPartSub() : SetPartSub([partSub]);
    public PartFilter SetPartSub(PartSub[] partSub) => With(PartFilterType.PartSub, this.partSub = partSub);
    public PartFilter UnsetPartSub() => Without(PartFilterType.PartSub, partSub = []);

    public PartFilter SetPartSub2(string sub2) => string.IsNullOrEmpty(sub2) ? UnsetPartSub2() : SetPartSub2([sub2]);
    public PartFilter SetPartSub2(string[] sub2) => With(PartFilterType.PartSub2, partSub2 = sub2);
    public PartFilter UnsetPartSub2() => Without(PartFilterType.PartSub2, partSub2 = []);

    public PartFilter SetPartCategoryMain(string category) => string.IsNullOrEmpty(category) ? UnsetPartCategoryMain() : SetPartCategoryMain([category]);
    public PartFilter SetPartCategoryMain(string[] categories) => With(PartFilterType.PartCategoryMain, partCategoryMain = categories);
    public PartFilter UnsetPartCategoryMain() => Without(PartFilterType.PartCategoryMain, partCategoryMain = []);

    /// <param name="quality">Below 0 for any.</param>
    public PartFilter SetQuality(int quality) => quality < 0 ? UnsetQuality() : SetQuality([quality]);
    public PartFilter SetQuality(int[] quality) => With(PartFilterType.Quality, this.quality = quality);
    public PartFilter UnsetQuality() => Without(PartFilterType.Quality, quality = []);

    public PartFilter SetSlotLayer(SlotLayer layer) => With(PartFilterType.SlotLayer, slotLayer = layer);
    public PartFilter SetOnlyNoInstall(bool onlyNoInstall) => With(PartFilterType.OnlyNoInstall, onlyNoInstalled = onlyNoInstall);
    public PartFilter SetStar(int min, int max = Unlimited) => With(PartFilterType.Star, (starMin, starMax) = (min, max));
    public PartFilter SetLevel(int min, int max = Unlimited) => With(PartFilterType.Level, (levelMin, levelMax) = (min, max));
    public PartFilter SetName(string name) => With(PartFilterType.Name, this.name = name);
    public PartFilter SetOperEnable(string operEnable) => With(PartFilterType.OperEnable, this.operEnable = operEnable);

    public PartFilter SetUserFlagLock(bool isLock = false, bool isHalfLock = false) =>
        With(PartFilterType.LockFlag, (this.isLock, this.isHalfLock) = (isLock, isHalfLock));

    /// <summary>No condition: what is locked is left out even of a filter without any.</summary>
    public PartFilter SetLock(ConsumeLock? consumeLock)
    {
        this.consumeLock = consumeLock;
        return this;
    }

    public PartFilter Clear()
    {
        type = PartFilterType.None;
        partSub = [];
        partSub2 = [];
        partCategoryMain = [];
        quality = [];
        slotLayer = SlotLayer.MainFrame;
        onlyNoInstalled = true;
        name = "";
        operEnable = "";
        isLock = false;
        isHalfLock = false;
        starMin = 0;
        starMax = 0;
        levelMin = 0;
        levelMax = 0;
        consumeLock = null;
        return this;
    }

    // The values are set on the way in.
    private PartFilter With(PartFilterType condition, object _)
    {
        type |= condition;
        return this;
    }

    private PartFilter Without(PartFilterType condition, object _)
    {
        type &= ~condition;
        return this;
    }
}
