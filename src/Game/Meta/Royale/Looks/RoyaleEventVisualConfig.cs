using Tilewind.Meta.Races;
using Tilewind.Ui.Themes;

namespace Tilewind.Meta.Royale.Looks;

/// <summary>The visual settings of a royale.</summary>
public sealed class RoyaleEventVisualConfig : EventVisualConfig
{
    public const string AssetName = "royale_game_event_settings";

    /// <summary>The theme with the background of the royale's main screen.</summary>
    public ThemeDefinition? Theme { get; set; }
}
