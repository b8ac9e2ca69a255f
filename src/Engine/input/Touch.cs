public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,
    Canceled = 4,
}

/// <summary>One finger in this frame, or the held left mouse button as number 0. Pixels from the bottom left.</summary>
public readonly record struct Touch(int id, Vector2 position, Vector2 delta, TouchPhase phase)
{
    /// <summary>It left the screen in this very frame.</summary>
    public bool isOver => phase is TouchPhase.Ended or TouchPhase.Canceled;
}
