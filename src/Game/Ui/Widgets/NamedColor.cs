namespace Tilewind.Ui.Widgets;

/// <summary>A colour of a palette.</summary>
[AuthoredRecord]
public sealed class NamedColor
{
    [field: Authored]
    public string Name { get; set; } = "";

    [field: Authored]
    public Tint Color { get; set; } = Tint.White;
}
