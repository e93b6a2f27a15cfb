namespace Tilewind.ContentBuilder.Pictures;

/// <summary>A picture of a figure at rest, as large as a cell.</summary>
public sealed record FigureSettings
{
    public string Rig { get; init; } = "";

    public string Skin { get; init; } = "";
}
