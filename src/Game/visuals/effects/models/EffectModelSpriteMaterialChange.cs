/// <summary>For a while all pictures of a model are drawn with another material: frozen, shocked, hidden.</summary>
public class EffectModelSpriteMaterialChange : EffectModelAppear
{
    public Material materialEffect;

    /// <summary>Opacity of the burns that lie on the ship meanwhile.</summary>
    public float scars = 1;

    private Material? _material;

    private protected override Cover cover => Cover.Changed;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _material = new Material(materialEffect);
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        if (sceneObject.isActive)
        {
            VaelLog.MError("EffectModelSpriteMaterialChange", "already in playing ( object is actived ), please check the caller ");
            return;
        }

        if (effectPlayDurationTime <= 0)
            return;
        sceneObject.isActive = true;
        FindSprites();
        Dress(_material!, scars: scars);
        PlayParticles(model!.boundRadius);

        // Real time: it ends where the battle is slowed down, too.
        Tween.After(effectPlayDurationTime, PlayEnd).Unscaled().For(this);
    }

    // First the ship, then the effect: the manager may take it back at once.
    public override void Stop()
    {
        PlayEnd();
        base.Stop();
    }

    public override void Free()
    {
        PlayEnd();
        base.Free();
    }

    public void PlayEnd()
    {
        Tween.Stop(this);
        ps.Live()?.Stop();
        Undress();
        sceneObject.isActive = false;
    }
}
