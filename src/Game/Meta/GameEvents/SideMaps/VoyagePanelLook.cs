/*
 * Registers the competition panel's look, unchanged, as the race visual config of the voyage pack.
 */
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Races;

namespace Tilewind.Meta.GameEvents.SideMaps;

[DataAsset(SideMapPacks.Voyage + "_" + RaceEventVisualConfig.AssetName)]
internal static class VoyagePanelLook
{
    public static RaceEventVisualConfig Build() => CompetitionPanelLook.Build();
}
