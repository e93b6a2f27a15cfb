namespace Tilewind.Match3.Render.Awards;

[DataAsset(AwardsSettings.Name)]
internal static class AwardsSettingsAsset
{
    public static AwardsSettings Build() => new(
        new AwardInstance("nice", "", "Award2", ""),
        new AwardInstance("good", "", "Award3", ""),
        new AwardInstance("great", "", "Award4", ""),
        new AwardInstance("amazing", "", "Award5", ""));
}
