/// <summary>Does something when it is clicked.</summary>
public class Button : Control, IPointerClick, IClickable
{
    public event Action? onClick;

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        // Asked at the click itself, so a group above that was switched off meanwhile stops it
        // too.
        if (isUsable)
            onClick?.Invoke();
    }

    public void RemoveAllListeners() => onClick = null;
}
