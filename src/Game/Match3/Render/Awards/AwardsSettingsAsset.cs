/*
 * Builds the table in which AwardRenderer finds a combo's two sounds by award uid; combos raise no
 * banner, so no texts are needed.
 */
namespace Tilewind.Match3.Render.Awards;

[DataAsset(AwardsSettings.Name)]
internal static class AwardsSettingsAsset
{
    public static AwardsSettings Build() => new(
        new AwardInstance("nice", "", "Award2", "VO_Nice"),
        new AwardInstance("good", "", "Award3", "VO_Good"),
        new AwardInstance("great", "", "Award4", "VO_Great"),
        new AwardInstance("amazing", "", "Award5", "VO_Amazing"));
}
