public class ModelTest : VisualsTest
{
    [Test]
    public void AShipWithoutAColourShowsThatOfItsSideAndIsMeasured()
    {
        var ship = Ship(side: 2);
        Assert.That(((SpriteRenderer)ship.mainRenderer!).color, Is.EqualTo(Red));
        Assert.That((ship.bound.extents, ship.boundRadius), Is.EqualTo((new Vector3(6, 8, 0), 10f)));
    }

    [Test]
    public void MainPartsAreFoundWhereTheTemplateHidesThem()
    {
        Given("Model/Test/Turret.xml", """
            <Object>
              <Object name='Base' tag='ModelSub'> <SpriteRenderer /> <Object name='Cap' tag='ModelSub'> <SpriteRenderer order='5' /> </Object> </Object>
              <Object name='Top' tag='ChildModel'>
                <Object name='Gun' tag='ModelSub'> <SpriteRenderer /> </Object>
                <Object name='Collider'> <CircleCollider /> </Object>
              </Object>
            </Object>
            """);
        var turret = Model.CreateModel("Test/Turret", 1, "Vael", Color.clear, 0, 3, 100, null)!;
        Assert.That(turret.modelSubs.Select(s => s.name), Is.EqualTo(new[] { "Base" }), "what lies below a part belongs to it");
        Assert.That(turret.modelRenderers.Select(r => (r.sortingLayer, r.order)), Is.EqualTo(new[] { (3, 100), (3, 105) }));
        var top = turret.childModels.Single();
        Assert.That((top.innerChildModel, top.mainRenderer!.name, top.mainCollider!.name), Is.EqualTo((true, "Gun", "Collider")));

        turret.EnableChildModel(false, includeInnerChildModel: true);
        Assert.That(top.mainRenderer.sceneObject.isActive, Is.False);
        turret.ClearChildModel();
        Assert.That(turret.childModels, Has.Count.EqualTo(1), "inner ones stay");
    }

    [Test]
    public void NoModelIsAPartOfItself()
    {
        var (ship, turret) = (Ship(), Ship());
        ship.AddChildModel(turret);
        turret.AddChildModel(ship);
        ship.AddChildModel(ship);
        ExpectError("cannot be a part");
        ExpectError("cannot be a part");
        Assert.That(turret.GetModelRenderer(), Has.Count.LessThan(ship.GetModelRenderer().Count));
    }

    [Test]
    public void EffectsOfAChildModelGoByItsNameToo()
    {
        Given("Model/Test/Turret.xml", "<Object> <Object name='Top' tag='ChildModel'> <SpriteRenderer /> </Object> </Object>");
        var charge = new InfoEffect { name = "Top-Charge", effectType = "Charge", effectName = "*", childModel = "Top" };
        var effects = new InfoEffectList { [charge.name] = charge };
        var turret = Model.CreateModel("Test/Turret", 1, "Vael", Color.clear, 0, 0, 0, effects)!;
        var top = turret.childModels.Single();
        Assert.That(turret.effectPlays, Is.Empty);
        Assert.That(top.UseEffect("Charge"), Is.SameAs(top.effectPlays["Top-Charge"]));
    }

    [Test]
    public void PointsKeepTheirFirstAnswer()
    {
        var ship = Ship();
        Assert.That(ship.FindPoint("Muzzle")!.localPosition.Y, Is.EqualTo(4));
        Assert.That(ship.FindPoint("None"), Is.Null);
        Assert.That(ship.FindPoint_Effect("None"), Is.SameAs(ship.effectTempNode));
        Assert.That(ship.FindPoint("Bow", useSelfIfNotFound: true), Is.SameAs(ship.transform));
    }

    [TestCase(2, 0, 1.5f, 3)]
    [TestCase(0, 0, 1.5f, 1.5f)]
    [TestCase(0, 3, 0, 3)]
    [TestCase(2, 3, 1.5f, 9)]
    public void SizesMultiplyAndZeroIsNone(float asked, float reference, float defined, float expected)
    {
        Given("Data/Info/Model/SimpleUnit/Ship.xml",
            FormattableString.Invariant($"<Model> <ModelBasic prefab='Test/Ship' scale='{defined}' color='00ff00ff' /> </Model>"));
        InfoModel.Init();
        var info = new InfoModelRef { name = "SimpleUnit/Ship", scale = reference };
        var ship = Model.CreateModel(info, 1, "Vael", asked, 0, 0, null)!;
        Assert.That((ship.refScale, ship.transform.localScale.X), Is.EqualTo((expected, expected * 2)));
        Assert.That(ship.color, Is.EqualTo(new Color(0, 1, 0)));
    }

    [Test]
    public void WhatHasNoTemplateIsTold()
    {
        Assert.That(Model.CreateModel("Test/Nothing", 1, "Vael", Color.clear, 0, 0, 0, null), Is.Null);
        ExpectError("Model.CreateModel: protoType is null: modelName=Test/Nothing");
    }
}
