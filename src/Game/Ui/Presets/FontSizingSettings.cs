namespace Tilewind.Ui.Presets;

/// <summary>One size, or the two between which a label finds its own.</summary>
public sealed record FontSizingSettings
{
    public float FontSize { get; init; } = 36;

    public bool AutoSize { get; init; }

    public float FontSizeMin { get; init; } = 18;

    public float FontSizeMax { get; init; } = 72;
}
