/// <summary>The texts that templates show by themselves, such as "Mail.Title".</summary>
internal static class ShownTexts
{
    /// <summary>Each once, though several templates may use the same piece. What a piece leaves empty is filled where it is used.</summary>
    public static IEnumerable<(string template, string name)> In(string content) =>
        (from template in TemplateCheck.NamesIn(content)
         let root = Templates.Find(template)
         where root != null
         from shown in root.GetAllBelow<VaelTextLocalize>(inactive: true)
         where shown is not VaelTextLocalizeKN && !shown.disableTextTransfer && shown.type != ""
         let key = KeyOf(shown)
         where key is not (null or "")
         select ($"{template}.xml", $"{shown.type}.{key}")).DistinctBy(t => t.Item2);

    private static string? KeyOf(VaelTextLocalize shown) => shown.sourceFrom switch
    {
        LocalizedText.UISourceFrom.Text => shown.Get<Text>()?.text,
        LocalizedText.UISourceFrom.Name => shown.name,
        _ => shown.key,
    };
}
