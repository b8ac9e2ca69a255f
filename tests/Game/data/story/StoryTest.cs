using System.Text;

public class StoryTest : EngineTest
{
    [Test]
    public void AScenePlaysOnce()
    {
        ZTDialog.Load(Text("""
            <ZTDialog>
              <Stage name="A" condition="Battle" conditionParam="1"><d i="1">Hello</d><c i="1" n="Ines"/></Stage>
              <Stage name="B" condition="Battle" conditionParam="1"><d>Too late</d></Stage>
              <Stage name="C" condition="Battle" oneTimeOnly="false"/>
            </ZTDialog>
            """));
        ExpectError("C has no dialog");
        Assert.That(ZTDialog.Find(ZTDialogCondition.Battle, 1)!.dialogItems[0].content, Is.EqualTo("Hello"));

        ZTWorldData.userState.dialog.UnionWith(["A", "C"]);
        Assert.That(ZTDialog.Find(ZTDialogCondition.Battle, 1), Is.Null, "the second never has its turn");
        Assert.That(ZTDialog.FindNoCheck(ZTDialogCondition.Battle, 1)!.name, Is.EqualTo("A"));
        Assert.That(ZTDialog.Find(ZTDialogCondition.Battle, -1)!.name, Is.EqualTo("C"));
    }

    [TestCase("Ines", "Mine!")]
    [TestCase("Somebody", "Ours!")]
    public void HeroesHaveTheirOwnWords(string who, string word)
    {
        InfoHeroWordLang.Load(Text("""
            <HeroWordLang>
              <Item name="Kill"><d char="Ines">Mine!</d><d>Ours!</d></Item>
              <Item name="Rare" prob="30" showDuration="9"><d>!</d></Item>
            </HeroWordLang>
            """));
        Assert.That(InfoHeroWordLang.Find("Kill", who, true, out _, out var duration, out _, out _), Is.EqualTo(word));
        Assert.That(duration, Is.EqualTo(4));

        var said = Enumerable.Range(0, 1000).Count(i => InfoHeroWordLang.Find("Rare", who, true, out _, out duration, out _, out _) != "");
        Assert.That(said, Is.InRange(250, 370));
    }

    private static TextAsset Text(string xml) => new(Encoding.UTF8.GetBytes(xml));
}
