/// <summary>
/// A ship of the player as a living picture: its engines burn and its shield shines. For lists whose ships stand nowhere else.
/// Who saves power sees it still.
/// </summary>
public class ShipFilm : EngineComponent
{
    /// <summary>No camera sees the ship of another one.</summary>
    private const float Distance = 100;

    private static readonly List<ShipFilm?> _places = [];

    private ZTFleetViewRRTCamera? _camera;

    public ZT2GenericSource? source { get; private set; }

    static ShipFilm() => GameLoop.onReset += _places.Clear;

    public void MC_Show(ZT2GenericSource? source)
    {
        if (source == this.source && _camera != null)
            return;
        Free();
        if (source is null or { isEmpty: true } || source.unit is not AssembleUnit { isError: false })
            return;
        this.source = source;
        _camera = ZTFleetViewRRTCamera.Create(ZT2GenericSourceExhibitNode.nodeExhibit, Distance * (1 + Place()));
        ZT2GenericSourceList.Show(source, _camera.point, this);
        _camera.Init(source);
        if (DisplayEffectDetailOption.effectStyleUseLowQuality)
            _camera.Render();
        else
            _camera.StartRender();
        var image = Get<Image>()!;
        image.sprite = new Sprite(_camera.rt!);
        image.enabled = true;
    }

    public override void OnDisable() => Free();

    private int Place()
    {
        var free = _places.IndexOf(null);
        if (free >= 0)
            _places[free] = this;
        else
            _places.Add(this);
        return free >= 0 ? free : _places.Count - 1;
    }

    private void Free()
    {
        Get<Image>()!.enabled = false;
        if (source is null)
            return;
        _places[_places.IndexOf(this)] = null;
        // It may stand on another page by now.
        if (source.isUnitCreated && source.unit!.transform.parent == _camera!.point)
            ZT2GenericSourceList.Hide(source);
        source = null;
        _camera.Live()?.sceneObject.Destroy();
        _camera = null;
    }
}
