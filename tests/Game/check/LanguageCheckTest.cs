public class LanguageCheckTest : EngineTest
{
    [Test]
    public void WhatOneLanguageLacksAndWhatScriptsAskForInVainIsTold()
    {
        Write("Data/Lang/English/UI.xml",
            "<Lang>\n<Default><Ok>OK</Ok><Half>{0</Half><Far>{0:N999}</Far><Cost>{0} of {1}</Cost><Hit>{attack:Int} of {hp:N0}</Hit></Default>\n<Button><No>No</No><No>Nope</No></Button></Lang>");
        Write("Data/Lang/Chinese/UI.xml", "<Lang>\n<Default><Ok>好</Ok><Half>{0}</Half><Far>{0}</Far><Cost>{0}</Cost><Hit>{hp:F1}，{attack:%}</Hit></Default></Lang>");
        Write("Data/Lang/English/Dialog.xml", """<ZTDialog> <Stage name="Gate"><d>Hm.</d><d>No.</d></Stage> <Stage name="End"><d>Ha.</d></Stage> </ZTDialog>""");
        Write("Data/Lang/Chinese/Dialog.xml", """<ZTDialog> <Stage name="End"><d>哈。</d></Stage> </ZTDialog>""");
        Write("Main.lua", """
            VaelLocalization.GetUI("Ok")
            VaelLocalization.GetUI("Button", "Ok")
            VaelLocalization.GetUI("Button", "Noo")
            VaelLocalization.Format("Button", kind, 3)
            VaelLocalization.GetEmptyIfNull("Button", "Maybe")
            VaelLocalization.FormatDefault("Prize", 3)
            local Words = "Hangar"
            VaelLocalization.GetUI(Words, "Closed")
            """);

        Write("Data/Lang/List.txt", "# languages\nEnglish,English,English,EN,En,Default\nChineseSimplified,中文,Chinese,CN,Cn,默认\nFrench,Français,French,EN,En,Défaut");
        Write("bundles.txt", "Data/Config/** abb\nData/Lang/English abm\nData/Lang/Chinese abb");

        Assert.That(LanguageCheck.Run(Path.Combine(DataFolder.persistent, "content")).Select(m => m.ToString()),
            Is.EqualTo((string[])
        [
            "Data/Lang/List.txt(3): bundles.txt lacks the line \"Data/Lang/Chinese abm\"",
            "Data/Lang/List.txt(4): there is no folder Data/Lang/French",
            "Data/Lang/Chinese/UI.xml(2): Default.Cost has places for \"{0}\", but for \"{0} {1}\" in English",
            "Data/Lang/English/Dialog.xml(1): Gate.d is missing in Chinese",
            "Data/Lang/English/UI.xml(3): Button.No is missing in Chinese",
            "Data/Lang/English/UI.xml(2): \"{0\" has a brace without its other half",
            "Data/Lang/English/UI.xml(2): \"{0:N999}\" cannot be filled: \"{0:N999}\" asks for too many digits",
            "Data/Lang/English/UI.xml(2): {attack:Int}: numbers are written as N0, F1, P, %, A or S",
            "Data/Lang/English/UI.xml(3): Button.No stands here for the second time",
            "content/Main.lua(3): there is no text Button.Noo",
            "content/Main.lua(6): there is no text Default.Prize",
            "content/Main.lua(8): there is no text Hangar.Closed",
        ]));
    }

    private static void Write(string file, string text)
    {
        var path = Path.Combine(DataFolder.persistent, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
