/// <summary>Tells when it was clicked.</summary>
public interface IClickable
{
    event Action? onClick;
}
