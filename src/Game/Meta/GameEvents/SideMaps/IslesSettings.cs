/*
 * Builds the isles pack's event settings with the builder shared in SideMapPacks.
 */
namespace Tilewind.Meta.GameEvents.SideMaps;

[DataAsset(SideMapPacks.Isles + "_" + GameEventResKeys.GameEventSettings)]
internal static class IslesSettings
{
    public static EndGameEventSettings Build() => SideMapPacks.BuildSettings(SideMapPacks.Isles);
}
