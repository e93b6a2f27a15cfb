/*
 * Gives the isles pack the same panel look that CompetitionPanelLook builds for competitions.
 */
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Races;

namespace Tilewind.Meta.GameEvents.SideMaps;

[DataAsset(SideMapPacks.Isles + "_" + RaceEventVisualConfig.AssetName)]
internal static class IslesPanelLook
{
    public static RaceEventVisualConfig Build() => CompetitionPanelLook.Build();
}
