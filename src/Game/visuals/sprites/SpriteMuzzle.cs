/// <summary>The flash at a muzzle, a little wider or narrower each time.</summary>
public class SpriteMuzzle : SpriteOneTime
{
    private Vector3 _size;
    private float _width;

    public override void Awake()
    {
        var shown = sceneObject.Need<SpriteRenderer>().color.a;
        base.Awake();
        alpha = shown;
        _size = transform.localScale;
    }

    public override void Show()
    {
        if (!inPlay)
            _width = _size.X * ViewRandom.Range(0.8f, 1.5f);
        base.Show();
    }

    private protected override Sequence Begin()
    {
        if (onDuration <= 0 && offDuration <= 0)
            return new Sequence().For(this).Call(() => Widen(_width)).Wait(stayDuration).Call(End);

        return new Sequence().For(this)
            .Add(Tween.Value(0, 1, onDuration, share => Widen(_width * share)))
            .Wait(stayDuration)
            .Add(Tween.Value(1, 0, offDuration, share => Widen(_width * share)))
            .Call(End);
    }

    private void Widen(float width) => transform.localScale = new Vector3(width, _size.Y, 1);
}
