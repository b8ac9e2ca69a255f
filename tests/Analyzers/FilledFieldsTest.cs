public class FilledFieldsTest
{
    [TestCase("public class Gun : EngineComponent { public string label; }", true)]
    [TestCase("class Gun : EngineComponent { public int shots; }", true)]
    [TestCase("public class Gun { [XmlAttribute] public string label; }", true)]
    [TestCase("[Record] public class Gun { public string label; }", true)]
    [TestCase("public class Gun : EngineComponent { private string label; public void Set() => label = label.Trim(); }", false)]
    [TestCase("public class Gun { public string label; }", false)]
    public void OnlyWhatAReaderFillsNeedsNoValue(string code, bool isFilled) =>
        Assert.That(Checked.Code(code), isFilled ? Is.Empty : Has.One.StartsWith("CS8618"));
}
