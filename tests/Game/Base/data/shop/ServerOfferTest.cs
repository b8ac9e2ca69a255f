public class ServerOfferTest : EngineTest
{
    [Test]
    public void ServerChangesAnOffer()
    {
        var product = new InfoShopProduct { icon = "Own", sort = 3 };
        product.LoadFromServer(JsonNode.Parse("""
            {"costType":"IAP","icon":"","discount":0,"quality":0,"version":"2","gameCost":{"type":"Bill","amount":5},"rewards":[{"n":"Fuel"}]}
            """));
        Assert.That((product.costType, product.icon, product.discount, product.quality, product.verison), Is.EqualTo(("IAP", "Own", 70, 0, "2")));
        Assert.That((product.gameCost!.name, product.rewardList![0].name), Is.EqualTo(("Bill", "Fuel")));
        Assert.That(product.infoPurchaseController!.name, Is.EqualTo("PurchaseIAPRecordServer"));

        product.LoadFromServer(null);
        Assert.That((product.enable, product.icon), Is.EqualTo((false, "Own")));
    }

    [Test]
    public void AFormulaIsChangedAsAWholeOrNotAtAll()
    {
        var formula = new InfoForgeFormula { content = "Own", consumes = [new InfoConsume()] };
        Assert.That(() => formula.LoadFromServer(JsonNode.Parse("""{"content":"New","rewards":[]}""")), Throws.TypeOf<FormatException>());
        Assert.That((formula.content, formula.fromServer, formula.consumes.Length), Is.EqualTo(("Own", false, 1)));

        formula.LoadFromServer(JsonNode.Parse("""{"content":"New","sort":-1,"recordController":"Day","rewards":[],"consumes":[]}"""));
        Assert.That((formula.content, formula.fromServer, formula.consumes.Length, formula.infoController!.name), Is.EqualTo(("New", true, 0, "Day")));
    }
}
