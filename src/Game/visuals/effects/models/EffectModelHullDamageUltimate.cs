/// <summary>
/// A damaged ship: the more it has lost, the more of it is scorched. When it dies it becomes a burning wreck, which stays or
/// burns up. Play keys tell it what to show, some with a number behind a colon.
/// </summary>
public class EffectModelHullDamageUltimate : Effect
{
    private const float WholeWreck = 0.95f;
    private const float WreckBend = 0.8f;

    public bool includeChildModels = true;

    /// <summary>Fires on the wreck, each time some of these.</summary>
    public List<string> burnEffectNames = ["DirectedSmall1", "DirectedSmall2", "DirectedSmall3"];

    public Material materialDamageOverlay;
    public Material materialWreckage;
    public List<Texture> textureNoiseList = [];

    // Burns at the first and at the last damage.
    public float DOFullAlphaDissolveFadeMin = 0.3f;
    public float DOFullAlphaDissolveFadeMax = 0.8f;

    /// <summary>Living ships fly over the wreck.</summary>
    public bool changeToUnitWreckageSortLayer;

    private readonly List<HullSkin> _skins = [];
    private readonly List<Effect> _fires = [];
    private float _burns, _aim, _mend;
    private bool _isDressed, _stays;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        if (_skins.Count > 0)
            VaelLog.Error("EffectModelHullDamageUltimate.Init: spriteWRenderer.Count > 0, 本效果只能Init一次");
        _skins.ForEach(s => s.Delete());
        _skins.Clear();
        foreach (var sprite in model!.GetModelSpriteRenderer(includeChildModels: includeChildModels))
            _skins.Add(new HullSkin(sprite, materialDamageOverlay, materialWreckage, ViewRandom.OneOf(textureNoiseList)));
        _burns = 0;
        _aim = 0;
        _isDressed = false;
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        if (playKeys == "")
        {
            _burns = 0;
            _aim = 0;
            _isDressed = false;
            Dress();
        }
        else if (playKeys.StartsWith("DamagePercent:"))
        {
            Dress();
            _aim = BurnsAt(NumberIn(playKeys));
        }
        else if (playKeys.StartsWith("DamageAtOnce:"))
        {
            _aim = BurnsAt(NumberIn(playKeys));
            _burns = _aim;
            EndMending();
            Dress();
        }
        else if (playKeys.StartsWith("DamageReset"))
            _aim = 0;
        else if (playKeys.StartsWith("WreckageShow"))
            BecomeWreck(NumberIn(playKeys));
        else if (playKeys.StartsWith("WreckageKeep"))
            KeepWreck();
        else if (playKeys.StartsWith("WreckageBurnOut"))
            BurnOut(Math.Max(10, NumberIn(playKeys)));
        else
            VaelLog.Error("EffectModelHullDamageUltimate.Play: unknown playKeys: " + playKeys);
    }

    /// <summary>The ship is whole again, whatever was still to come. Only a wreck that stays is never used again.</summary>
    public override void Stop()
    {
        base.Stop();
        Tween.Stop(this);
        PutOutFires();
        EndMending();
        if (_stays)
            return;
        _skins.ForEach(s => s.Restore());
        _burns = 0;
        _aim = 0;
        _isDressed = false;
    }

    public override void Update()
    {
        // Repair comes in steps of a second: the green light bridges them.
        if (_mend > 0 || _aim < _burns)
        {
            _mend = _aim < _burns ? 1 : Math.Max(0, _mend - GameTime.deltaTime * 0.8f);
            foreach (var skin in _skins)
                skin.mend = _mend;
        }

        if (Math.Abs(_aim - _burns) <= 0.000001f)
            return;
        _burns = EngineMath.MoveTowards(_burns, _aim, GameTime.deltaTime);
        _skins.ForEach(s => s.burns = _burns);
    }

    /// <summary>A ship that is used again was stopped before; its next damage has to be seen all the same.</summary>
    private void Dress()
    {
        if (_isDressed)
            return;
        _isDressed = true;
        foreach (var skin in _skins)
        {
            skin.showsOverlay = true;
            skin.overlayAlpha = 1;
            skin.embers = 2;
            skin.burns = _burns;
        }
    }

    /// <summary>At once: a wreck has no green light, nor a ship on a page where no time passes.</summary>
    private void EndMending()
    {
        _mend = 0;
        _skins.ForEach(s => s.mend = 0);
    }

    private void BecomeWreck(float seconds)
    {
        Dress();
        EndMending();
        _aim = 1;
        foreach (var skin in _skins)
        {
            skin.BecomeWreck(changeToUnitWreckageSortLayer ? Const.SortingLayerId_UnitWreckage : 0);
            skin.embers = 0;
        }

        Glide(0, WreckBend, seconds, (s, v) => s.bend = v);
        if (burnEffectNames.Count == 0)
            return;
        for (var i = ViewRandom.Range(3, 5); i > 0; i--)
            LightFire();
    }

    /// <summary>A fire near the rim of the hull, with its flames outwards.</summary>
    private void LightFire()
    {
        if (EffectManager.CreateAttachEffect("BurnOneOff", ViewRandom.OneOf(burnEffectNames), model!, model!.effectTempNode!).Live() is not { } fire)
            return;
        _fires.Add(fire);
        var way = ViewRandom.OnCircle(model.boundRadius2) * ViewRandom.Range(0.7f, 1f);
        var middle = model.transform.position.Flat();
        var place = middle + way;
        for (var i = 0; i < 3 && model.mainCollider.Live()?.Contains(place) == false; i++)
            place -= way / 4;
        fire.transform.up = way;
        fire.transform.position = place.WithDepth(model.transform.position.Z);
        fire.transform.localScale *= ViewRandom.Range(0.6f, 1f);
    }

    private void KeepWreck()
    {
        _stays = true;
        Cool(0, 3);
        Tween.After(5, PutOutFires).Unscaled().For(this);
    }

    private void BurnOut(float seconds)
    {
        Cool(0.35f * seconds, 0.6f * seconds);
        Action<HullSkin, float> rest = (s, v) => s.rest = v;
        new Sequence().For(this).Wait(3)
            .Add(Glide(WholeWreck, 0.9f, seconds - 5, rest))
            .Add(Glide(0.9f, 0.85f, 1, rest))
            .Add(Glide(0.85f, 0, 1, rest));
        new Sequence().For(this).Wait(seconds - 2).Add(Glide(0.5f, 2, 2, (s, v) => s.edge = v)).Call(PutOutFires);
    }

    /// <summary>The burns fade from the wreck, and one fire after the other goes out.</summary>
    private void Cool(float firstEnd, float lastEnd)
    {
        foreach (var skin in _skins)
        {
            skin.embers = 0;
            skin.rest = WholeWreck;
        }

        Glide(1, 0, 3, (s, v) => s.overlayAlpha = v).Then(() =>
        {
            _skins.ForEach(s => s.showsOverlay = false);
            _burns = 0;
            _aim = 0;
        });
        foreach (var fire in _fires)
            Tween.After(ViewRandom.Range(firstEnd, lastEnd), () => fire.Live()?.Stop()).Unscaled().For(this);
    }

    private void PutOutFires()
    {
        _fires.ForEach(PutOut);
        _fires.Clear();
    }

    /// <summary>Removes a fire at once, whether the manager wants it back or not.</summary>
    internal static void PutOut(Effect? fire)
    {
        if (fire == null || fire.isFree)
            return;
        if (fire.recyclable)
            fire.Free();
        else
            fire.Delete();
    }

    private float BurnsAt(float damage) => float.Lerp(DOFullAlphaDissolveFadeMin, DOFullAlphaDissolveFadeMax, Math.Clamp(damage, 0, 1));

    private ValueTween Glide(float from, float to, float seconds, Action<HullSkin, float> set) =>
        Tween.Value(from, to, seconds, v => _skins.ForEach(s => set(s, v))).For(this);

    /// <summary>The number behind the colon; 1 without one.</summary>
    private static float NumberIn(string key) =>
        key.IndexOf(':') is >= 0 and var sign && TextValue.TryFloat(key.AsSpan(sign + 1), out var number) ? number : 1;
}
