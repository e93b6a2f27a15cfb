namespace Tilewind.Core.Components;

/// <summary>A number that a template gives a name.</summary>
[AuthoredRecord]
public sealed class NamedNumber
{
    [field: Authored]
    public string Name { get; set; } = "";

    [field: Authored]
    public float Number { get; set; }
}
