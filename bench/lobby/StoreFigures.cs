/// <summary>What the player waits for while he looks through a full store.</summary>
public static class StoreFigures
{
    private const int Parts = 5000, Pages = 20;

    /// <summary>All free parts, the best ones first.</summary>
    [Figure(10, FigureAttribute.Milliseconds)]
    public static double StoreFiltered()
    {
        Fill();
        var filter = new PartFilter().SetOnlyNoInstall(true).SetStar(0);
        return Measure.Milliseconds(() => filter.Get());
    }

    /// <summary>Showing other parts in the same cells.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double StoreScrollGarbage()
    {
        Fill();
        var parts = new PartFilter().SetOnlyNoInstall(true).Get();
        var template = Resources.Load<SceneObject>("GUI/Prefab/PartGridCell")!;
        var cells = Enumerable.Range(0, 25)
            .Select(_ => template.Copy(new SceneObject("Canvas").Add<Canvas>().transform).Get<PartGridButton>()!)
            .ToArray();

        // The first part of a name reads its picture.
        foreach (var part in parts)
            Show(cells[0], part);
        // Each cell keeps what it has shown once.
        var page = 0;
        for (var i = 0; i < Pages; i++)
            Turn();
        return Measure.Bytes(Turn);

        void Turn()
        {
            page = (page + 1) % Pages;
            for (var i = 0; i < cells.Length; i++)
                Show(cells[i], parts[page * cells.Length + i]);
        }

        static void Show(PartGridButton cell, DataPart part) =>
            cell.Show(part, PartGridButtonClickMode.CallbackFunc, null, null, null, showUserFlagIcon: true);
    }

    private static void Fill()
    {
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        ConstCommon.Init();
        List<string> names = [];
        PartDefine.TraversalEvent(part => names.Add(part.name));
        for (var i = 1; i <= Parts; i++)
            ZTWorldData.parts.AddInList(new DataPart
            {
                id = i, name = names[i % names.Count], quality = i % 3, level = i * 7 % 40 + 1, star = i * 13 % 5, ilvl = i % 100,
            });
    }
}
