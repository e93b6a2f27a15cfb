namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>A colour of a palette.</summary>
[AuthoredRecord]
public sealed class NamedColor
{
    [field: Authored]
    public string Name { get; set; } = "";

    [field: Authored]
    public Tint Color { get; set; } = Tint.White;
}
