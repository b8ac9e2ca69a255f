public partial class InfoAffix
{
    private const string File = "Data/Info/affix.csv";
    private const int MaxQuality = 5;
    /// <summary>
    /// Read goes up to cells[33], so a line needs at least 34 cells.
    /// </summary>
    private const int CellCount = 34;
    private const int FirstKindCell = 15;
    private const int LastKindCell = 30;

    public static bool Init()
    {
        (_byId, _byLevel, _byPackage, _byShowGroup) = ([], [], [], []);
        // The lookups are built only after all lines are in _byId, because each of them is derived
        // from the finished set.
        return Tables.LoadText<InfoAffix>("Data/Info", "affix", "csv", text =>
        {
            // Blank lines and those that start with '#' or ',' are skipped but still counted, so i
            // + 1 is the true line in the file, counted from 1.
            foreach (var (i, line) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
                if (line is not ("" or ['#' or ',', ..]))
                    Add(line, i + 1);

            _byLevel = [.. _byId.Values.OrderBy(a => a.ilvl)];
            var active = GetAll();
            _byPackage = active.Where(a => a.package != "").GroupBy(a => a.package).ToDictionary(g => g.Key, ByQuality);
            // An affix is listed under each of its groups: "a/b" puts it under both a and b. An
            // empty cell splits into one empty text, so such affixes share the key "".
            _byShowGroup = active.SelectMany(a => a.showGroups, (affix, group) => (affix, group))
                .GroupBy(p => p.group, p => p.affix).ToDictionary(g => g.Key, ByQuality);
            Tables.SetNames(typeof(InfoAffix), _byId.Keys, File);
        });
    }

    private static InfoAffix[] ByQuality(IGrouping<string, InfoAffix> affixes) => [.. affixes.OrderBy(a => a.quality)];

    private static void Add(string line, int number)
    {
        // One wrong line costs one affix, not the table.
        try
        {
            // Cells are cut at every comma, with no quoting, so a comma inside a text would shift
            // all cells behind it.
            if (Read(line.Split(',')) is not { } affix)
                return;
            // Add throws on an id that is already there. The catch below logs it, so the first
            // line with an id wins and the repeated one is not shown for checking.
            _byId.Add(affix.id, affix);
            ShowToCheck(affix, number);
        }
        catch (Exception e)
        {
            VaelLog.Error($"Affix._LoadLine fail: {e}\n{line}");
        }
    }

    /// <summary>
    /// Hands each field marked with ReferenceAttribute to XmlMapper.onValue, together with its file
    /// and line. Without a listener it returns before any reflection. Empty texts and CharType.None
    /// are left out, as they refer to nothing.
    /// </summary>
    private static void ShowToCheck(InfoAffix affix, int line)
    {
        if (XmlMapper.onValue is not { } show)
            return;
        foreach (var field in typeof(InfoAffix).GetFields())
            if (field.IsDefined(typeof(ReferenceAttribute), false) && field.GetValue(affix) is { } value and not ("" or CharType.None))
                show(new XmlValue(File, line, affix, field, null, $"{value}"));
    }

    /// <summary>Null for a line that holds no affix.</summary>
    private static InfoAffix? Read(string[] cells)
    {
        // The exception ends in the catch of Add, which logs the line and goes on with the next.
        if (cells.Length < CellCount)
            throw new FormatException($"{cells.Length} cells in place of {CellCount}");
        // Any other mark drops the line without a log entry, before its numbers are parsed.
        if (cells[8] is not ("C" or "S"))
            return null;

        var affix = new InfoAffix
        {
            active = cells[0] == "1",
            id = cells[1],
            version = cells[2],
            name = cells[3],
            cate = cells[4] == "Q" ? Category.Pre : Category.Post,
            quality = Int(cells[5]),
            ilvl = Int(cells[6]),
            weight = Float(cells[7]),
            type = cells[8] == "S" ? Type.Skill : Type.Characteristics,
            enableFlag = Kinds(cells, "Y"),
            enableHalfFlag = Kinds(cells, "H"),
            showGroups = cells[31].Trim().Split('/'),
            package = cells[32].Trim(),
            positionCategory = cells[33].Trim(),
        };
        if (affix.quality is < 0 or > MaxQuality)
            throw new FormatException($"quality {affix.quality} is not from 0 to {MaxQuality}");

        // Grades stand at the end: one letter before the part's name, three behind it.
        affix.nameKind = affix.name[..^(affix.isPreAffix ? 1 : 3)];
        // Cells 9 and 10 mean different things by type: skill and added level here, characteristic
        // and base value below. Skills must therefore return before those cells are read as a
        // characteristic.
        if (affix.isSkill)
        {
            affix.skillName = cells[9];
            affix.skillLevelAdd = Int(cells[10]);
            return affix;
        }

        (affix.charType1, affix.baseValue1, affix.scope1) = (VaelStrReader.ReadEnum(cells[9], CharType.Error), Float(cells[10]), VaelStrReader.ReadEnum<CharScope>(cells[11]));
        (affix.charType2, affix.baseValue2, affix.scope2) = (VaelStrReader.ReadEnum<CharType>(cells[12]), Float(cells[13]), VaelStrReader.ReadEnum<CharScope>(cells[14]));
        // Only the first characteristic is required. CharType.Error is the fallback given for cell
        // 9, and an affix that ends up with it is dropped with a warning.
        if (affix.charType1 != CharType.Error)
            return affix;
        VaelLog.Warning("AffixLoadError : charType1 == CharType.Error");
        return null;
    }

    /// <summary>
    /// Turns the marked cells into bit flags. Cell 15 sets enableShieldGen itself, cell 17 the same
    /// bit moved left by 2, cell 30 by 15. The columns must therefore keep the order of the flag
    /// bits. The mark must match exactly, so a cell counts for "Y" or for "H", never for both.
    /// </summary>
    private static int Kinds(string[] cells, string mark)
    {
        var flags = 0;
        for (var cell = FirstKindCell; cell <= LastKindCell; cell++)
            if (cells[cell] == mark)
                flags |= enableShieldGen << (cell - FirstKindCell);
        return flags;
    }

    private static int Int(string cell) => VaelStrReader.ReadInt(cell.Trim());
    private static float Float(string cell) => VaelStrReader.ReadFloat(cell.Trim());
}
