/// <summary>Something that happens to a UI object.</summary>
public class BaseEvent;

/// <summary>What a finger or the mouse does. One object lives from the press to the release.</summary>
public sealed class PointerEvent : BaseEvent
{
    /// <summary>The touch it belongs to; 0 is the left mouse button, -1 the mouse while no button is held.</summary>
    public int touchId { get; init; }

    /// <summary>In pixels from the bottom left.</summary>
    public Vector2 position { get; set; }

    public Vector2 pressPosition { get; set; }
    public Vector2 delta { get; set; }
    public Vector2 scroll { get; set; }

    /// <summary>The topmost object under the pointer, whoever handles the event.</summary>
    public SceneObject? hit { get; set; }

    /// <summary>The object hit when the pointer went down.</summary>
    public SceneObject? pressHit { get; set; }

    /// <summary>Who took the press, and will get the release wherever it happens.</summary>
    public SceneObject? pressed { get; set; }

    public SceneObject? dragged { get; set; }

    /// <summary>Set while dragging. Clearing it in the begin of a drag calls the whole gesture off, click included.</summary>
    public bool isDragging { get; set; }

    /// <summary>Whether a release over the pressed object counts as a click.</summary>
    public bool canClick { get; set; }

    /// <summary>Escape or another window ended it, not the player's finger.</summary>
    public bool isCanceled { get; set; }

    /// <summary>When the pointer went down, on the unscaled clock.</summary>
    public float pressTime { get; set; }
}

/// <summary>One thing under a point of the screen.</summary>
public readonly record struct RaycastResult(SceneObject sceneObject, Camera? camera);
