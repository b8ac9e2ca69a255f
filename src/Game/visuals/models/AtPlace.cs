/// <summary>Puts its object where the drawing of the model has a place for it, such as a weapon mount.</summary>
public sealed class AtPlace : EngineComponent
{
    public string place;

    /// <summary>Which one of several, from 0.</summary>
    public int number;

    public override void Awake()
    {
        var found = Array.FindAll(GetAbove<ModelPicture>()!.picture.places, p => p.name == place);
        if (number >= found.Length)
        {
            EngineLog.Error($"{this}: the drawing has only {found.Length} places {place}.", this);
            return;
        }

        transform.localPosition = found[number].position.WithDepth(0);
        transform.localAngle = found[number].angle;
        transform.localScale = new Vector3(found[number].scale);
    }
}
