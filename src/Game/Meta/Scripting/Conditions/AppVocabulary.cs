/*
 * Ties the names that expressions may use to typed lambdas over four classes. The tables are
 * static and hold no game object: each lambda receives its object as the first argument when it is
 * called. The strings are the names expressions have to write, so a C# method can be renamed
 * freely, while a changed string breaks the expressions that use it. Functions and properties give
 * a value; commands declare no result type.
 */
using Tilewind.Content.Bundles;
using Tilewind.Core.Time;
using Tilewind.Meta.Scripting.Expressions;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>Exposes the program, the session, the bundles and the clock to expressions.</summary>
internal static class AppVocabulary
{
    /// <summary>
    /// Type arguments list the parameters first and the result last, so Function&lt;string,
    /// bool&gt; takes a version and answers yes or no. The current and the previous version are
    /// declared nullable, so an expression can receive null from them.
    /// </summary>
    public static PublishedMembers<UtilsClass> Utils { get; } = new PublishedMembers<UtilsClass>()
        .Function<string>("GetCurrentPlatform", static utils => utils.GetCurrentPlatform())
        .Function<string?>("GetCurrentVersion", static utils => utils.GetCurrentVersion())
        .Function<string?>("GetPreviousVersion", static utils => utils.GetPreviousVersion())
        .Function<string, bool>(
            "IsCurrentVersionBiggerThan", static (utils, version) => utils.IsCurrentVersionBiggerThan(version))
        .Function<string, bool>("IsCurrentVersionEqualTo", static (utils, version) => utils.IsCurrentVersionEqualTo(version))
        .Function<string, bool>("IsCurrentVersionLowerThan", static (utils, version) => utils.IsCurrentVersionLowerThan(version))
        .Function<bool>("ShouldShowStoreExtendedVersion", static utils => utils.ShouldShowStoreExtendedVersion())
        .Command("Unsubscribe", static utils => utils.Unsubscribe());

    /// <summary>
    /// Passed, played and lost levels are three separate counts, each asked of the object when the
    /// expression runs; none is worked out from the others here.
    /// </summary>
    public static PublishedMembers<Match3Predicates> Levels { get; } = new PublishedMembers<Match3Predicates>()
        .Function<int>("GetNumberOfPassedLevelsInSession", static levels => levels.GetNumberOfPassedLevelsInSession())
        .Function<int>("GetNumberOfPlayedLevelsInSession", static levels => levels.GetNumberOfPlayedLevelsInSession())
        .Function<int>("GetNumberOfLostLevelsInSession", static levels => levels.GetNumberOfLostLevelsInSession())
        .Command("Unsubscribe", static levels => levels.Unsubscribe());

    /// <summary>
    /// Mixes questions with commands that act on the bundle manager, such as Restart and
    /// ReleaseUnusedBundles, so an expression that names one of those does more than read. Loading
    /// progress is a float, while the other answers are yes or no.
    /// </summary>
    public static PublishedMembers<AssetBundleManager> Bundles { get; } = new PublishedMembers<AssetBundleManager>()
        .Function<string, bool>("IsBundleLoadedAnywhere", static (bundles, name) => bundles.IsBundleLoadedAnywhere(name))
        .Function<string, float>("GetBundleLoadingProgress", static (bundles, name) => bundles.GetBundleLoadingProgress(name))
        .Command("CheckRemainingBundleNeedToBeDownloaded", static bundles => bundles.CheckRemainingBundleNeedToBeDownloaded())
        .Command("SerializeBackgroundDownloadList", static bundles => bundles.SerializeBackgroundDownloadList())
        .Command("Restart", static bundles => bundles.Restart())
        .Command("ReleaseUnusedBundles", static bundles => bundles.ReleaseUnusedBundles())
        .Function<string, bool>("IsLoadedToRam", static (bundles, name) => bundles.IsLoadedToRam(name))
        .Function<string, bool>("ContainsAsset", static (bundles, name) => bundles.ContainsAsset(name))
        .Property<bool>("IsBackgroundLoading", static bundles => bundles.IsBackgroundLoading);

    /// <summary>
    /// CurrentTimeStampString and LastServerTimeStampString are read like properties in C# but
    /// published as functions, unlike LastServerTimeStamp, which is published as a property. Keep
    /// the published form when editing, since expressions refer to it. SetLastServerTimeStamp
    /// writes to the clock.
    /// </summary>
    public static PublishedMembers<TimeManager> Time { get; } = new PublishedMembers<TimeManager>()
        .Command<double>("SetLastServerTimeStamp", static (time, seconds) => time.SetLastServerTimeStamp(seconds))
        .Function<double>("CurrentTimeStamp", static time => time.CurrentTimeStamp())
        .Function<string>("CurrentTimeStampString", static time => time.CurrentTimeStampString)
        .Function<string>("LastServerTimeStampString", static time => time.LastServerTimeStampString)
        .Property<double>("LastServerTimeStamp", static time => time.LastServerTimeStamp)
        .Property<bool>("HasLastServerTimeStamp", static time => time.HasLastServerTimeStamp)
        .Property<double>("InstallDate", static time => time.InstallDate)
        .Property<int>("DaysSinceInstall", static time => time.DaysSinceInstall);
}
