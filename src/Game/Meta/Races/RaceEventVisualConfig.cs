namespace Tilewind.Meta.Races;

/// <summary>How a race looks.</summary>
public sealed class RaceEventVisualConfig : EventVisualConfig
{
    /// <summary>Under this name every race and competition brings its look.</summary>
    public const string AssetName = "race_game_event_settings";

    public Tint FinishLineColor { get; set; } = Tint.White;

    /// <summary>Whether the rows of those who race show what they collect.</summary>
    public bool ShowEventIcon { get; set; }
}
