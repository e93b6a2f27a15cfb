/*
 * Holds the tables that join a name in an expression to a call or a read on a game object.
 * Vocabulary.Register pairs each table with an instance under "player", "locs", "lives" or
 * "account", and LuaManager.SetPlayer pairs the player table again with another player. The
 * lambdas are static and receive the object as their first parameter, so a table keeps no instance
 * and can serve several in turn. The type arguments are the parameter types, with the result last
 * for functions, and they decide which arguments the compiler can pass.
 */
using Tilewind.Meta.Lives;
using Tilewind.Meta.Scripting.Expressions;
using Tilewind.Player;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>Exposes the player and the account to expressions.</summary>
internal static class PlayerVocabulary
{
    /// <summary>
    /// Reads and commands stand side by side here, and a command changes the player whenever its
    /// expression is evaluated, even through LuaManager.FindFailure, which also runs what it
    /// checks. Values are read when the expression runs, not when it compiles, so WinStreak gives
    /// the present streak each time. The strings are the contract with the configuration: a C#
    /// member may be renamed as long as its string stays. A whole number given as the time of
    /// UpdateLastInteractionTimestamp is widened from int to double, so 1000 arrives as 1000.0.
    /// </summary>
    public static PublishedMembers<IPlayer> Player { get; } = new PublishedMembers<IPlayer>()
        .Command<string>("AddNuxStepCompleted", static (player, name) => player.AddNuxStepCompleted(name))
        .Function<string, bool>("IsNuxStepCompleted", static (player, name) => player.IsNuxStepCompleted(name))
        .Function<string, bool>("IsVisited", static (player, name) => player.IsVisited(name))
        .Command<string>("MarkAsVisited", static (player, name) => player.MarkAsVisited(name))
        .Command<string>("CompleteTutorialStep", static (player, step) => player.CompleteTutorialStep(step))
        .Function<string, bool>("HasCompletedTutorialStep", static (player, step) => player.HasCompletedTutorialStep(step))
        .Function<string, bool>("HasPurchased", static (player, product) => player.HasPurchased(product))
        .Function<string, bool>("HasPurchasedAnyOf", static (player, family) => player.HasPurchasedAnyOf(family))
        .Function<int>("GetNumberOfSessions", static player => player.GetNumberOfSessions())
        .Command("TryIncrementFirstTryWinsCount", static player => player.TryIncrementFirstTryWinsCount())
        .Command("ResetLossStreak", static player => player.ResetLossStreak())
        .Command("IncLossStreak", static player => player.IncLossStreak())
        .Command("ResetWinStreak", static player => player.ResetWinStreak())
        .Command("IncCurrentWinStreak", static player => player.IncCurrentWinStreak())
        .Command("ResetButlerWinStreak", static player => player.ResetButlerWinStreak())
        .Command<int>(
            "IncrementCurrentButlerWinStreak", static (player, streak) => player.IncrementCurrentButlerWinStreak(streak))
        .Command("AddWatchedAd", static player => player.AddWatchedAd())
        .Function<int>("GetAdsWatched", static player => player.GetAdsWatched())
        .Command("UpdateEconomy", static player => player.UpdateEconomy())
        .Command<string, string>("AddAbTestGroup", static (player, test, group) => player.AddAbTestGroup(test, group))
        .Command<string>("RemoveAbTestGroup", static (player, test) => player.RemoveAbTestGroup(test))
        .Function<string, bool>("ContainsAbTest", static (player, test) => player.ContainsAbTest(test))
        .Function<string, string?>("GetActiveGroupFor", static (player, test) => player.GetActiveGroupFor(test))
        .Function<string, string, bool>(
            "BelongsToAbTestGroup", static (player, test, group) => player.BelongsToAbTestGroup(test, group))
        .Function<string, double>(
            "GetLastInteractionTimestamp", static (player, system) => player.GetLastInteractionTimestamp(system))
        .Command<string, double>(
            "UpdateLastInteractionTimestamp",
            static (player, system, time) => player.UpdateLastInteractionTimestamp(system, time))
        .Command("DecreaseAssistAfterIap", static player => player.DecreaseAssistAfterIap())
        .Function<int>("CollectionCardsCount", static player => player.CollectionCardsCount())
        .Function<int>("WildCardTokensCount", static player => player.WildCardTokensCount())
        .Function<int>("WildCardsCount", static player => player.WildCardsCount())
        .Property<long>("NextLifeTimestamp", static player => player.NextLifeTimestamp)
        .Property<double>("TotalSpendOnIAP", static player => player.TotalSpendOnIAP)
        .Property<double>("InstallDate", static player => player.InstallDate)
        .Property<int>("MaxLives", static player => player.MaxLives)
        .Property<bool>("IsPayer", static player => player.IsPayer)
        .Property<bool>("IsWhale", static player => player.IsWhale)
        .Property<bool>("IsSuperWhale", static player => player.IsSuperWhale)
        .Property<int>("ButlerStreak", static player => player.ButlerStreak)
        .Property<int>("ButlerWinStreak", static player => player.ButlerWinStreak)
        .Property<int>("ButlerLongestWinStreak", static player => player.ButlerLongestWinStreak)
        .Property<string?>("CurrentEpisodeScene", static player => player.CurrentEpisodeScene)
        .Property<int>("WildCardTokenAmount", static player => player.WildCardTokenAmount)
        .Property<int>("WildCardTokenAmountDelta", static player => player.WildCardTokenAmountDelta)
        .Property<double>("SaveTime", static player => player.SaveTime)
        .Property<bool>("IsFBConnectRewardReceived", static player => player.IsFBConnectRewardReceived)
        .Property<long>("InfiniteLivesEndTimestamp", static player => player.InfiniteLivesEndTimestamp)
        .Property<int>("LossStreak", static player => player.LossStreak)
        .Property<int>("WinStreak", static player => player.WinStreak)
        .Property<int>("FirstTryWinsCount", static player => player.FirstTryWinsCount)
        .Property<int>("LongestWinStreak", static player => player.LongestWinStreak)
        .Property<bool>("SdbMigrated", static player => player.SdbMigrated)
        .Property<bool>("HeartWellApplied", static player => player.HeartWellApplied)
        .Property<int>("DaysSinceLastVisit", static player => player.DaysSinceLastVisit)
        .Property<string?>("CurrentVersion", static player => player.CurrentVersion)
        .Property<string?>("PreviousVersion", static player => player.PreviousVersion)
        .Property<long>("LastSeenMessageTimestamp", static player => player.LastSeenMessageTimestamp)
        .Property<long>("LastSeenIceBreakerAnswersTimestamp", static player => player.LastSeenIceBreakerAnswersTimestamp)
        .Property<int>("WinRateAfterIapLevels", static player => player.WinRateAfterIapLevels)
        .Property<int>("WinAfterIapLevels", static player => player.WinAfterIapLevels)
        .Property<int>("AssistUidAfterIapLevels", static player => player.AssistUidAfterIapLevels);

    /// <summary>
    /// The level is a string and must be written as one. A number such as 12 is not converted to
    /// text, so the expression fails and LuaManager logs it and returns false or 0. The stage comes
    /// straight from the location manager, which is asked again on each evaluation.
    /// </summary>
    public static PublishedMembers<ILocationManager> Locations { get; } = new PublishedMembers<ILocationManager>()
        .Function<string, int>("GetLevelStage", static (locations, level) => locations.GetLevelStage(level));

    /// <summary>
    /// The name applyHeartWell is published twice, and the compiler chooses between the two only
    /// after it has collected the arguments: applyHeartWell() takes the first and applyHeartWell(8)
    /// the second, with 8 as maxLives. Their parameter lists must therefore stay different. These
    /// names begin in lower case, like the members of ILivesLuaBindings, and must be kept that way
    /// for existing expressions. In the running game the object behind them is a LivesLuaBindings
    /// that NamedObjects.From wraps around the lives manager.
    /// </summary>
    public static PublishedMembers<ILivesLuaBindings> Lives { get; } = new PublishedMembers<ILivesLuaBindings>()
        .Command("applyHeartWell", static lives => lives.applyHeartWell())
        .Command<int>("applyHeartWell", static (lives, maxLives) => lives.applyHeartWell(maxLives))
        .Function<bool>("alreadyAppliedHeartWell", static lives => lives.alreadyAppliedHeartWell())
        .Function<bool>("notAppliedHeartWell", static lives => lives.notAppliedHeartWell());

    /// <summary>
    /// Several commands here reach far, such as Logout, ResetProgression and DeleteLocalPlayerData,
    /// and they run as soon as an expression that calls them is evaluated, with no question in
    /// between. Watch the order of arguments of the same type, which no type check can catch:
    /// ChangeNameAndAvatar takes the avatar first and the name second, in spite of its name, while
    /// UpdateEmailAndPhoneNumber takes the email first. IsCurrentUserLeaderOrCoLeader is a property
    /// in C# but is published as a function without parameters.
    /// </summary>
    public static PublishedMembers<IAccountManager> Account { get; } = new PublishedMembers<IAccountManager>()
        .Function<bool>("IsCurrentUserLeaderOrCoLeader", static account => account.IsCurrentUserLeaderOrCoLeader)
        .Command("LoginQuillmoor", static account => account.LoginQuillmoor())
        .Command("Logout", static account => account.Logout())
        .Command<string, bool>("SetTrivia", static (account, trivia, reset) => account.SetTrivia(trivia, reset))
        .Command<string, string>(
            "ChangeNameAndAvatar", static (account, avatar, name) => account.ChangeNameAndAvatar(avatar, name))
        .Command("Restart", static account => account.Restart())
        .Command<int>("IncrementHelpCount", static (account, amount) => account.IncrementHelpCount(amount))
        .Command("ResetHelpCount", static account => account.ResetHelpCount())
        .Command("ResetProgression", static account => account.ResetProgression())
        .Command("DeleteLocalPlayerData", static account => account.DeleteLocalPlayerData())
        .Command<bool>("SetSdbState", static (account, enabled) => account.SetSdbState(enabled))
        .Command<bool>("SetChallengesState", static (account, enabled) => account.SetChallengesState(enabled))
        .Command<string, string>(
            "UpdateEmailAndPhoneNumber", static (account, email, phone) => account.UpdateEmailAndPhoneNumber(email, phone))
        .Property<bool>("RemoteProgressSelected", static account => account.RemoteProgressSelected)
        .Property<bool>("IsInTeam", static account => account.IsInTeam)
        .Property<bool>("IsAnyPlatformLoggedIn", static account => account.IsAnyPlatformLoggedIn)
        .Property<bool>("JustMigrated", static account => account.JustMigrated);
}
