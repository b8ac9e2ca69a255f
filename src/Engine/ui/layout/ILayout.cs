/// <summary>Says how large its object wants to be. Below 0: nothing to say.</summary>
public interface ILayoutElement
{
    /// <summary>Axis 0 is the width, 1 the height. When heights are asked, the widths are settled.</summary>
    float Preferred(int axis);

    float Minimum(int axis) => 0;

    /// <summary>Its share of the room that is left over.</summary>
    float Flexible(int axis) => 0;
}

/// <summary>Sets sizes or places along one axis: of its own object, or of the children.</summary>
public interface ILayoutController
{
    void Arrange(int axis);
}
