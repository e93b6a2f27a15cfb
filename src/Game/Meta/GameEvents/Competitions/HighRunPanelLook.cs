/*
 * Gives the highrun_ asset the same pictures as CompetitionPanelLook, freshly built.
 */
using Tilewind.Meta.Races;

namespace Tilewind.Meta.GameEvents.Competitions;

[DataAsset("highrun_" + RaceEventVisualConfig.AssetName)]
internal static class HighRunPanelLook
{
    public static RaceEventVisualConfig Build() => CompetitionPanelLook.Build();
}
