/// <summary>Calls a method by its name when the control beside it is clicked, or gets another value.</summary>
public sealed class Call : EngineComponent
{
    /// <summary>All its components that have the method are called.</summary>
    public SceneObject target;

    public string method;

    /// <summary>Given to the method; without one, controls with a value give that.</summary>
    public string? argument;

    public override void Awake()
    {
        foreach (var control in GetAll<EngineComponent>())
            switch (control)
            {
                case IClickable button:
                    button.onClick += () => Send(null);
                    break;
                case Toggle toggle:
                    toggle.onChange += isOn => Send(isOn);
                    break;
                case Slider slider:
                    slider.onChange += value => Send(value);
                    break;
                case Dropdown dropdown:
                    dropdown.onChange += number => Send(number);
                    break;
                case InputField field:
                    field.onEndEdit += Send;
                    break;
            }
    }

    private void Send(object? value)
    {
        if (target.Live() is { } called && !called.Send(method, argument ?? value))
            EngineLog.Warning($"{called.name} has no {method} that {name} could call", this);
    }
}
