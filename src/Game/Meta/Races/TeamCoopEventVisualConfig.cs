using Tilewind.App.Logging;
using Tilewind.Ui.Themes;

namespace Tilewind.Meta.Races;

/// <summary>How a team event looks.</summary>
public sealed class TeamCoopEventVisualConfig : EventVisualConfig
{
    public const string AssetName = "teamcoop_game_event_settings";

    /// <summary>The sprite that stands for each milestone's prize in the reward modal.</summary>
    public Dictionary<int, string> ViewOverridesByMilestoneIndex { get; } = [];

    public ThemeDefinition? Theme { get; set; }

    /// <summary>Returns the picture of a milestone's prize. If there is none, it logs an error and returns null.</summary>
    public string? GetViewOverride(int milestoneIndex)
    {
        if (!ViewOverridesByMilestoneIndex.TryGetValue(milestoneIndex, out string? picture))
            QzvDebug.LogError(LogCat.Events, "No view override found for milestone index");

        return picture;
    }
}
