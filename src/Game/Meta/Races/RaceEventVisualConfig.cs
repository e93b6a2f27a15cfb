namespace Tilewind.Meta.Races;

/// <summary>How a race looks.</summary>
public sealed partial class RaceEventVisualConfig
{
    public Tint FinishLineColor { get; set; } = Tint.White;

    /// <summary>Whether the rows of those who race show what they collect.</summary>
    public bool ShowEventIcon { get; set; }
}
