/// <summary>Has the guns of a ship tell how far they reach: for a moment by itself, and as long as the player wants.</summary>
public class ZTUnitViewSlotRangeShowButton : UnitPageWidget
{
    private const float Seconds = 3;

    public Image imageHighlight;

    public bool showRange { get; private set; }

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        Show(!showRange);
    };

    public override void SceneInit()
    {
        base.SceneInit();
        page.onSlotLayerChange += layer =>
        {
            sceneObject.isActive = layer == SlotLayer.Weapon;
            Show(layer == SlotLayer.Weapon);
            if (showRange)
                Tween.After(Seconds, () => Show(false)).For(this).Unscaled();
        };
    }

    private void Show(bool isShown)
    {
        Tween.Stop(this);
        showRange = isShown;
        imageHighlight.enabled = isShown;
        page.isReachShown = isShown;
    }
}

/// <summary>How far the gun of a place reaches.</summary>
public class ShipSlotReach : EngineComponent
{
    private const float FadeTime = 0.2f;

    private ZTUnitPage _page = null!;

    public ZTUnitEditorUnitSlot place;
    public CanvasGroup group;
    public Text text;

    public override void Awake()
    {
        _page = GetAbove<ZTUnitPage>()!;
        group.alpha = 0;
    }

    public override void Update()
    {
        var gun = (place.slot.Live()?.partPlugin.Live()?.partImp as Weapon).Live();
        group.alpha = EngineMath.MoveTowards(group.alpha, _page.isReachShown && gun is not null ? 1 : 0, EngineTime.unscaledDeltaTime / FadeTime);

        if (gun is null)
            return;

        // Heavy guns aim with the ship, and drills dig where it stops before a rock.
        var reach = gun.part!.partSub == PartSub.WeaponLight ? gun.fireDistance : gun.isMine ? _page.unit!.mineDistance : _page.unit!.fireDistance;
        text.text = $"{VaelLocalization.GetUI("UnitEditor", "Reach")} {reach:0}";
    }
}
