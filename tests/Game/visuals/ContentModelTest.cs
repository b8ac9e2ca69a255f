/// <summary>Everything that the tables name is made once, played, and taken away again.</summary>
public class ContentModelTest : TableTest
{
    [Test]
    public void EveryModelPlaysItsEffects()
    {
        // The tables are read from left to right, and the first that fails keeps the later ones
        // from being read.
        Assert.That(InfoStyle.Init() && InfoFaction.Init() && DefineEffectStyle.Init() && InfoModel.Init(), Is.True);
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        EffectManager.Init();
        foreach (var name in InfoModel.types)
        {
            var model = Model.CreateModel(name, InfoFaction.FactionId_Player, "Vael", Color.clear, 0, Const.SortingLayerId_Unit, 100, null)!;
            // A model with a beam player must have no radius at all, any other one between 0.3 and
            // 40. The name in the message tells which model broke the rule.
            Assert.That(model.boundRadius, model.Get<F3DBeamPlayer>() is not null ? Is.Zero : Is.InRange(0.3f, 40), name);
            foreach (var effect in model.infoEffectList.Keys)
                model.UseEffect(effect);
            var flames = new FlameCtrl();
            flames.AddEffect(model.transform, model);
            flames.Thrust(FlameCtrl.MAIN);
            Run(seconds: 0.3f);
            model.Free(killTweenAndTimer: true);
            model.sceneObject.Destroy();
        }

        // Time runs on after the models are destroyed, so effects still have to get through their
        // updates without them.
        Run(seconds: 3);
        EffectManager.Clear();
    }
}
