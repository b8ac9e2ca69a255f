/// <summary>The sky behind a battle: it fills the picture at any zoom, and lags a little behind where the camera goes.</summary>
[UpdateOrder(BattleOrder.Camera + 2)]
public class BattleSky : EngineComponent
{
    /// <summary>Half the height for which skies are drawn.</summary>
    public float orthographicSize = 96;

    /// <summary>Width against height for which they are drawn. In wider windows they are larger.</summary>
    public float aspect = 0.6f;

    /// <summary>How far it shifts at most, and on how long a way.</summary>
    public float lag = 8, lagWay = 120;

    public override void LateUpdate()
    {
        var camera = Camera.main;
        if (camera == null)
            return;

        // The sky is far away: half as far as ships, it comes nearer when the camera does.
        var zoom = camera.orthographicSize / orthographicSize;
        var place = camera.transform.position.Flat();
        var shift = place / (1 + place.Length() / lagWay) * (lag / lagWay);
        transform.position = (place - shift * zoom).WithDepth(transform.position.Z);
        transform.localScale = new Vector3(Math.Max(zoom, 0.5f + zoom / 2) * Math.Max(1, camera.aspect / aspect)) with { Z = 1 };
    }
}
