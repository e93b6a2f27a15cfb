/*
 * Supplies the shared competition settings as the data asset named after the "highrun" id.
 */
namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

[DataAsset(CompetitionTemplates.HighRun + "_" + GameEventResKeys.GameEventSettings)]
internal static class HighRunSettings
{
    public static GameEventSettings Build() => CompetitionTemplates.BuildSettings();
}
