using Tilewind.App.Logging;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Races;

/// <summary>The visual settings of a race.</summary>
public sealed class RaceEventVisualConfig : EventVisualConfig
{
    /// <summary>The name of this asset in the pack of every race and competition.</summary>
    public const string AssetName = "race_game_event_settings";

    /// <summary>Tints the finish line of the start-level panel.</summary>
    public Tint FinishLineColor { get; set; } = Tint.White;

    /// <summary>Whether the rows of the start-level panel show what the racers collect.</summary>
    public bool ShowEventIcon { get; set; }

    /// <summary>The sprite that stands for each place's prize in the reward modal. The first place is 0.</summary>
    public Dictionary<int, string> ViewOverridesByPlaceIndex { get; } = [];

    /// <summary>Returns a race's look; null while its resources are not loaded.</summary>
    public static RaceEventVisualConfig? Of(string raceUid, IGameEventResourceManager resources) =>
        resources.GetGenericAsset<RaceEventVisualConfig>(raceUid, AssetName);

    /// <summary>Returns the picture of a place's prize. If there is none, it logs an error and returns null.</summary>
    public string? GetViewOverride(int placeIndex)
    {
        if (!ViewOverridesByPlaceIndex.TryGetValue(placeIndex, out string? picture))
            QzvDebug.LogError(LogCat.Events, "No view override found for place index");

        return picture;
    }
}
