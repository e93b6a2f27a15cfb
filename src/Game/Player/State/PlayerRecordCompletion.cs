/*
 * Completes a PBPlayer in place, replacing what is null and leaving existing data alone. Complete
 * runs one step per area, and the steps write to different fields, so a new field belongs in the
 * step of its area. Beyond filling gaps, it records a change of app version, copies win counts
 * from their older place and opens a first scene if none is open. Running it again on a completed
 * record under the same app version changes nothing.
 */
using Tilewind.App.Platform;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.City;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Player.State;

/// <summary>Fills in the missing parts of a saved player, so that callers need no null checks.</summary>
internal static class PlayerRecordCompletion
{
    private const string FirstEpisodeScene = LocationConstants.DefaultLocation;

    /// <summary>Whether the record keeps the win counts among the challenges, as older saves do.</summary>
    public static bool CanMigrateWinCounts(PBPlayer record) => record is { ChallengeTriviaState: not null, SdbState: null };

    /// <summary>
    /// Ask CanMigrateWinCounts before this call if the answer matters, because SdbState is filled
    /// here and the answer is false afterwards.
    /// </summary>
    public static void Complete(PBPlayer record)
    {
        CompleteProgress(record);
        CompleteEconomy(record);
        CompleteEvents(record);
        CompleteSocial(record);
        UpdateVersions(record);
        CompleteWinCounts(record);
        CompleteScenes(record);
    }

    private static void CompleteProgress(PBPlayer record)
    {
        // Only null is replaced, so saved entries survive. Protobuf writes nothing for an empty
        // collection, so one that was saved empty can come back as null.
        record.Locations ??= [];
        record.LevelStageUnlocked ??= [];
        record.WorldCity ??= new PBWorldCity();
        record.ObjectivesInProgress ??= [];
        record.Placeables ??= [];
        // The parent has to exist before its collections are filled below, or the access would
        // throw on a new record. The same order holds for the other nested objects.
        record.TutorialPersistentData ??= new PBTutorialPersistentData();
        record.TutorialPersistentData.VisitedModals ??= [];
        record.TutorialPersistentData.StepsCompletedDict ??= [];
        record.Stats ??= new PBStats();
        record.QuestProgress ??= [];
        record.ExpiredQuests ??= [];
        record.CompletedQuests ??= [];
        record.OrphanObjectivesInProgress ??= [];
        record.POIEntityStates ??= [];
        record.NotificationsDictionary ??= [];
        record.CurrentNuxStep ??= [];
        record.ClaimedLocations ??= [];
        record.NotValidatedVIPWonders ??= [];
        record.LevelOutcomeStreaks ??= new PBLevelOutcomeStreaks();
        record.LevelStates ??= [];
        record.RemovedLevelStatesIdsList ??= [];
        record.CollectionSets ??= [];
        record.CollectionCards ??= [];
        // A key can be present with a null value. The keys are copied first, so that the loop does
        // not walk the dictionary that it writes to.
        foreach (string set in record.CollectionCards.Keys.ToList())
            record.CollectionCards[set] ??= [];
    }

    private static void CompleteEconomy(PBPlayer record)
    {
        record.Wallet ??= new PBWallet();
        record.IAPHistory ??= [];
        record.Gacha ??= new PBGacha();
        record.Inventory ??= new PBInventory();
        record.PromotionData ??= new PBPromotionData();
        record.PromotionData.PromotionsDisplayCount ??= [];
        record.PromotionData.PromotionsLastShownSessionNumber ??= [];
        record.PromotionData.PromotionsActivationTime ??= [];
        record.PromotionData.InteractedPromotions ??= [];
        record.StealState ??= new PBStealState();
        record.EndlessTreasureProgress ??= [];
        record.ForcedActivePromotions ??= [];
        record.AdminGifts ??= [];
        record.LastAppliedGiftEntity ??= [];
    }

    private static void CompleteEvents(PBPlayer record)
    {
        record.PassportGameEventRecords ??= [];
        record.GameEventStates ??= [];
        record.GameEventPersistentState ??= new GameEventPersistentState();
        record.RaceEventStates ??= [];
        record.RoyaleEventStates ??= [];
        record.TeamEventStates ??= [];
        // OfType passes over null values, so an event with a null state keeps it, and only
        // existing states get their collection.
        foreach (PBRoyaleEventState royale in record.RoyaleEventStates.Values.OfType<PBRoyaleEventState>())
            royale.SpentByStep ??= [];

        record.UsedDailyTriviaUids ??= [];
        record.WeeklyLeaderboardState ??= new WeeklyLeaderboardState();
        // Only a newly created object takes the seed from the player's record. An existing one
        // keeps its own.
        record.DailyLoginData ??= new PBDailyLoginData { DailyTriviaSeed = record.DailyTriviaSeed };
        record.BattlePassProgress ??= [];
        // Here a null value is replaced by a new object, unlike the null royale states above,
        // which stay null.
        foreach (string pass in record.BattlePassProgress.Keys.ToList())
            record.BattlePassProgress[pass] ??= new BattlePassProgress();

        record.LastTeamVsTeamNudges ??= [];
        record.DailyTaskState ??= new DailyTaskState();
        record.DailyTaskState.Tasks ??= [];
        record.DailyLoginClaimedDays ??= [];
    }

    private static void CompleteSocial(PBPlayer record)
    {
        // The last seen and last visualized ranks start at the same -1 instead of the default 0,
        // so a new record holds no difference between them. Existing ranks are not touched.
        record.SocialData ??= new SocialData
        {
            LastSeenRankWorld = -1,
            LastSeenRankCountry = -1,
            LastSeenRankFriends = -1,
            LastVisualizedRankWorld = -1,
            LastVisualizedRankCountry = -1,
            LastVisualizedRankFriends = -1,
        };
        record.TeamDataCache ??= new TeamDataCacheState();
        record.AnnouncementLastShowTimestamp ??= [];
        record.ActiveAbTestGroups ??= [];
        record.LastRewardedMessageTimestamps ??= [];
        record.AnsweredSurveys ??= [];
        record.LastInteractionTimestamps ??= [];
        record.PendingToBeExecutedDeepLinks ??= [];
        record.PendingToBeConsumedDeepLinks ??= [];
        record.ChallengesStartedByPlayerUid ??= [];
        record.DiscardedChallengePlayerUids ??= [];
        record.ChallengeTriviaSeenTimes ??= [];
    }

    private static void UpdateVersions(PBPlayer record)
    {
        string version = PlatformUtil.GetAppVersion();
        // Leaving here under an unchanged version keeps PreviousVersion as it was, so it still
        // names the version before the last change.
        if (record.CurrentVersion == version)
            return;

        // Must come before CurrentVersion is overwritten. A record without a version gets the
        // running one, A, in both fields; after a change to B it holds A as previous and B as
        // current.
        record.PreviousVersion = string.IsNullOrEmpty(record.CurrentVersion) ? version : record.CurrentVersion;
        record.CurrentVersion = version;
    }

    private static void CompleteScenes(PBPlayer record)
    {
        record.EpisodeScenesProgress ??= [];
        // Null entries are skipped and stay null.
        foreach (PBEpisodeSceneProgress scene in record.EpisodeScenesProgress.Values.OfType<PBEpisodeSceneProgress>())
            scene.CompletedTasks ??= [];

        record.OpenedEpisodeScenes ??= [];
        // With any scene already opened, the current scene is left as saved. Only an empty list
        // leads to the default scene being both opened and made current.
        if (record.OpenedEpisodeScenes.Count > 0)
            return;

        record.OpenedEpisodeScenes.Add(FirstEpisodeScene);
        record.CurrentEpisodeScene = FirstEpisodeScene;
    }

    private static void CompleteWinCounts(PBPlayer record)
    {
        // Must run before SdbState gets its default below. Otherwise the check would find it
        // filled and the older win count would never be copied.
        if (CanMigrateWinCounts(record))
        {
            ChallengeTriviaState older = record.ChallengeTriviaState!;
            // The last shown score starts at the win count, so with 7 older wins both are 7 and no
            // gap is left between them. The older object keeps its values, as they are copied and
            // not moved.
            record.SdbState = new SdbState
            {
                IntroductionAlreadyShown = older.IntroductionAlreadyShown,
                SdbEnabled = older.SdbEnabled,
                CurrentWinCount = older.CurrentWinCount,
                LastShownScore = older.CurrentWinCount,
            };
        }

        // Serves records that had nothing to copy, such as a new one where both states are null.
        record.SdbState ??= new SdbState();
        ChallengeTriviaState challenges = record.ChallengeTriviaState ??= new ChallengeTriviaState();
        challenges.LastSeenChallengeTime ??= [];
        challenges.ClaimedChallengesToSync ??= [];
        challenges.DeclinedChallengesToSync ??= [];
        challenges.NudgedChallengesToSync ??= [];
        challenges.AnsweredChallengesToSync ??= [];
        challenges.ChallengeTriviaCache ??= [];
        challenges.RemovedFavoritesToSync ??= [];
        challenges.AddedFavoritesToSync ??= [];
        challenges.AddedActiveSuggestionsToSync ??= [];
        challenges.ActiveSuggestionsEndedTimes ??= [];
    }
}
