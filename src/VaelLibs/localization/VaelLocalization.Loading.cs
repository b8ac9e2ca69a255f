/*
 * Fills the text tables from XML documents, and sets up the bad words and fonts of the chosen
 * language. Both loads take the same path: LoadFiles fetches the documents in order, LoadDoc
 * stores each entry by its file and among all texts, and ReadText resolves its markup. Nothing is
 * emptied on the way, so a later load replaces texts of the same type and name and leaves the
 * others. The language must be chosen first, because folder and fonts depend on it.
 */
using System.Xml;
using LanguageTable = System.Collections.Generic.Dictionary<string, System.Collections.Generic.Dictionary<string, string>>;

/// <summary>Loading: first what comes with the game, later the language's bundle over it.</summary>
public partial class VaelLocalization
{
    /// <summary>
    /// The style's name follows the class name, so renaming the class also changes which template
    /// is looked for.
    /// </summary>
    private const string FontStyleFolder = "GlobalObject", FontStyle = nameof(VaelFontLocalizeStyle);

    private static string folder => $"{langRootDir}/{langFileDirName}";
    private static string choiceText => $"language={languageName},eigen={langEigen},langFile={langFileDirName}";

    public static void LoadFromResources()
    {
        _useAssetBundle = false;
        VaelLog.Info2($"VaelLocalization.LoadFromResources : {choiceText}");
        badWordMask.Init(VaelResourceLoad.LoadText($"{folder}/{badWordFileName}"));
        LoadFiles(file => VaelResourceLoad.LoadXmlDoc($"{folder}/{file}"), "Base");
        // Says that the load has run, not that texts were found: LoadFiles passes over missing
        // documents.
        initFromResources = true;
        error = false;
        VaelFontLocalizeMgr.Init(false, FontStyleFolder, FontStyle);
    }

    /// <summary>Gives the language's bundle to the caller, who unloads it; null when there is none, and then the other texts stay.</summary>
    public static VaelAssetBundleInfo? LoadFromURAssetBundle()
    {
        _useAssetBundle = true;
        // Set before the bundle is looked for, so it is true even without one; error tells the
        // difference.
        initFromAssetBundle = true;
        error = false;
        var doing = $"VaelLocalization.LoadFromURAssetBundle :{choiceText}";
        VaelLog.Info2(doing);

        var resources = VaelResourceManager.instance;
        var bundle = resources.LoadAssetBundleManual(folder);
        if (bundle?.assetBundle is null)
        {
            VaelLog.Error($"VaelLocalization.LoadFromURAssetBundle: no lang assetBundle found:{folder}\n{doing}");
            error = true;
            return null;
        }

        badWordMask.Init(resources.abLoader!.LoadText(bundle, badWordFileName));
        LoadFiles(file => resources.abLoader!.LoadXmlDoc(bundle, file), "Bundle");
        // A style object kept from the first load is used again; the bundle's template is needed
        // only if there is none.
        VaelFontLocalizeMgr.Init(true, FontStyleFolder, FontStyle);
        return bundle;
    }

    /// <summary>Adds the texts of one document to a file.</summary>
    public static void LoadDocManaul(XmlDocument doc, int fileIndex) => LoadDoc(doc, fileIndex, "Manual");

    /// <summary>The texts of one type in every language that comes with the game, by their names.</summary>
    public static ILookup<string, string> ReadAllLanguages(int fileIndex, string type) =>
        (from language in languageSupports.Select(l => l.file).Distinct()
         from file in langIndexFilesubs[fileIndex]
         from entry in VaelResourceLoad.LoadXmlDoc($"{langRootDir}/{language}/{file}")?.DocumentElement?[type]?.ChildNodes.OfType<XmlElement>() ?? []
         select entry).ToLookup(entry => entry.Name, entry => entry.InnerText.Trim());

    /// <summary>
    /// The order counts: if two files have the same type and name, the later one wins in allDicts,
    /// while each keeps its own text in its own table.
    /// </summary>
    private static void LoadFiles(Func<string, XmlDocument?> load, string source)
    {
        for (var i = 0; i < langIndexNames.Count; i++)
            foreach (var file in langIndexFilesubs[i])
                if (load(file) is { } doc)
                    LoadDoc(doc, i, $"{file}@{source}");
    }

    private static void LoadDoc(XmlDocument doc, int fileIndex, string source)
    {
        if (doc.DocumentElement is not { Name: "Lang" } root)
        {
            VaelLog.Error($"VaelLocalization: Load Lang file fail: there is no Lang element\n{langIndexNames[fileIndex]}--, sourceFilename={source}");
            return;
        }

        foreach (var type in root.ChildNodes.OfType<XmlElement>())
        {
            var (own, all) = (TypeIn(langIndexDicts[fileIndex], type.Name), TypeIn(allDicts, type.Name));
            foreach (var entry in type.ChildNodes.OfType<XmlElement>())
                try
                {
                    // An entry that is off is skipped, not removed, so a text loaded earlier under
                    // its name stays. If reading throws, neither table changes, and the loop goes
                    // on with the next entry.
                    if (!VaelXmlUtils.ReadAttrBool(entry, "off"))
                        own[entry.Name] = all[entry.Name] = ReadText(type, entry);
                }
                catch (Exception e)
                {
                    EngineLog.Error($"VaelLocalization: field[{type.Name}:{entry.Name}] from[{langIndexNames[fileIndex]}:{source}] failed:{e.Message}");
                }
        }
    }

    private static string ReadText(XmlElement type, XmlElement entry)
    {
        var text = entry.InnerText;
        // Must come before the markup, or it would strip the line breaks and indents made from [n]
        // and [p] at the ends of lines.
        if (IsOn("lineTrim"))
            text = LineTrim(text);
        text = IsOn("hyper") ? RichTextTransHyper(text) : IsOn("rich") ? RichTextTrans(text) : text.Trim();
        // References are resolved once, against what allDicts holds now. A text that took in
        // another keeps the old wording if that one is replaced later.
        return text.Contains('@') ? SelfRefTrans(text) : text;

        // Either element can switch an option on; an entry cannot switch off what its type has on.
        bool IsOn(string name) => VaelXmlUtils.ReadAttrBool(type, name) || VaelXmlUtils.ReadAttrBool(entry, name);
    }

    private static Dictionary<string, string> TypeIn(LanguageTable table, string type)
    {
        if (!table.TryGetValue(type, out var texts))
            table[type] = texts = [];
        return texts;
    }
}
