/*
 * Supplies the voyage pack's settings asset by passing its id to SideMapPacks.
 */
namespace Tilewind.Meta.GameEvents.SideMaps;

[DataAsset(SideMapPacks.Voyage + "_" + GameEventResKeys.GameEventSettings)]
internal static class VoyageSettings
{
    public static EndGameEventSettings Build() => SideMapPacks.BuildSettings(SideMapPacks.Voyage);
}
