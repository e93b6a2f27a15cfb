using Tilewind.Ui.Themes;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>The look and the levels of an event with a map of its own.</summary>
public class EndGameEventSettings : GameEventSettings
{
    public IReadOnlyList<SideMapLevelsConfig> LevelsConfigs { get; init; } = [];

    /// <summary>Takes the place of all other themes while the event applies.</summary>
    public ThemeDefinition? Theme { get; set; }

    /// <summary>Returns null for an empty or unknown name.</summary>
    public SideMapLevelsConfig? GetLevelConfig(string? name) =>
        string.IsNullOrEmpty(name) ? null : LevelsConfigs.FirstOrDefault(set => set.Name == name);
}
