/*
 * Supplies the shared competition settings as the data asset named after the "starcup" id.
 */
namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

[DataAsset(CompetitionTemplates.StarCup + "_" + GameEventResKeys.GameEventSettings)]
internal static class StarCupSettings
{
    public static GameEventSettings Build() => CompetitionTemplates.BuildSettings();
}
