using System.Xml.Serialization;

/// <summary>For developers: shows on an effect who made it and for which battle.</summary>
public class EffectDebug : EngineComponent
{
    [XmlIgnore] public bool recyclable;
    [XmlIgnore] public SceneObject? creater;
    [XmlIgnore] public int sceneCounter = -1;

    /// <summary>The ship that it belongs to, and all above it.</summary>
    [XmlIgnore] public string unitName = "";

    private Effect _effect = null!;
    private float _timer;

    public override void Awake() => _effect = Get<Effect>()!;

    public override void Update()
    {
        recyclable = _effect.recyclable;
        creater = _effect.creater;
        sceneCounter = _effect.sceneCounter;
        _timer += EngineTime.unscaledDeltaTime;
        if (_timer <= 1)
            return;
        _timer = 0;
        if (creater == null)
            return;

        unitName = "";
        for (var at = creater.transform; at != null; at = at.parent)
            if (at.Get<Unit>() is { } unit)
                unitName += $"{unit.name}@{unit.playerId}";
            else if (unitName != "")
                unitName += "\n" + at.name;
    }
}
