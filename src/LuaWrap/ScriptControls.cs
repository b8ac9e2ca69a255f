/// <summary>Lets scripts listen to buttons and switches. The same function can be taken away again.</summary>
public static class ScriptControls
{
    public static void Listen(Button button, Action call) => button.onClick += call;
    public static void Unlisten(Button button, Action call) => button.onClick -= call;
    public static void Listen(Toggle toggle, Action<bool> call) => toggle.onChange += call;
    public static void Unlisten(Toggle toggle, Action<bool> call) => toggle.onChange -= call;
}
