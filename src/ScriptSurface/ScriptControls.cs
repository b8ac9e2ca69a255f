/// <summary>Lets scripts listen to controls. The same function can be taken away again.</summary>
public static class ScriptControls
{
    public static void Listen(Button button, Action call) => button.onClick += call;
    public static void Unlisten(Button button, Action call) => button.onClick -= call;
    public static void Listen(Toggle toggle, Action<bool> call) => toggle.onChange += call;
    public static void Unlisten(Toggle toggle, Action<bool> call) => toggle.onChange -= call;
    public static void Listen(Slider slider, Action<float> call) => slider.onChange += call;
    public static void Unlisten(Slider slider, Action<float> call) => slider.onChange -= call;
    public static void Listen(Dropdown dropdown, Action<int> call) => dropdown.onChange += call;
    public static void Unlisten(Dropdown dropdown, Action<int> call) => dropdown.onChange -= call;
    public static void Listen(InputField field, Action<string> call) => field.onChange += call;
    public static void Unlisten(InputField field, Action<string> call) => field.onChange -= call;
    public static void ListenToEnd(InputField field, Action<string> call) => field.onEndEdit += call;
    public static void UnlistenToEnd(InputField field, Action<string> call) => field.onEndEdit -= call;
}
