namespace Engine.Ui.Layout;

/// <summary>Layout works on the widths of everything first, then on the heights, which may depend on them.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
