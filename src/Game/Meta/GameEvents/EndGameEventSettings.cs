using Tilewind.Ui.Themes;

namespace Tilewind.Meta.GameEvents;

/// <summary>How an event with a map of its own looks.</summary>
public class EndGameEventSettings : GameEventSettings
{
    /// <summary>Takes the place of all other themes while the event applies.</summary>
    public ThemeDefinition? Theme { get; set; }
}
