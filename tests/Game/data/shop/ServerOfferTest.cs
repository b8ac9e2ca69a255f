public class ServerOfferTest : TableTest
{
    [Test]
    public void OffersAndFormulasAreReadFromFiles()
    {
        Given("Data/Define/Shop.xml", """
            <ShopProductList>
              <Product name="Fuel" audio="UISell">
                <RecordController name="Day" limit="3"/> <IAPProductId value="fuel.1"/> <GameCost clazz="Account" type="Bill" amount="5"/>
                <Param kind="a"/> <Param kind="b"/> <Reward clazz="PlayerItem" name="FuelBox" amount="1"/>
              </Product>
            </ShopProductList>
            """);
        Given("Data/Define/Forge.xml", """
            <ForgeList typeName="Basic">
              <Forge name="Glass"><Controller name="Day" limit="2"/><Consume name="Money" amount="9"/><StateSet name="Boost" int="1"/><ScStateSet name="Rank"/></Forge>
            </ForgeList>
            """);
        InfoShopProduct product = null!;
        InfoForgeFormulaList formulas = null!;
        Tables.Load<InfoShopProductList>("Data/Define", "Shop", list => product = list[0]);
        Tables.Load<InfoForgeFormulaList>("Data/Define", "Forge", list => formulas = list);

        Assert.That((product.audio, product.iapProductId.value, product.gameCost!.name, product.paramList![1].GetStr("kind"), product.rewardList![0].name),
            Is.EqualTo((ZTAudio.UISell, "fuel.1", "Bill", "b", "FuelBox")));
        Assert.That((product.infoRecordController!.name, product.infoRecordController.GetInt("limit")), Is.EqualTo(("Day", 3)));
        Assert.That((formulas.typeName, formulas.GetCount(), formulas[0].infoController!.GetInt("limit"), formulas[0].consumes[0].amount),
            Is.EqualTo(("Basic", 1, 2, 9)));
        Assert.That((formulas[0].stateSet[0].valueInt, formulas[0].scStateSet[0].name, formulas[0].GetVarSets()),
            Is.EqualTo((1, "Rank", (PlayerVarValueSet?[]?)null)));
    }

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
