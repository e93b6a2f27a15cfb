using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.City;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Trivia;
using Tilewind.Player.State;
using Tilewind.Ui.Modals;

namespace Tilewind.Player;

/// <summary>The player's state. Code that changes it must call <see cref="IPlayerManager.MarkDirty"/>.</summary>
public interface IPlayer
{
    /// <summary>The record that is saved.</summary>
    PBPlayer PlayerDO { get; }

    IInventory Inventory { get; }

    IObjectivesProgress ObjectivesProgress { get; }

    ISocialInfo SocialInfo { get; }

    GameEventStateProxy GameEventStateProxy { get; }

    GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig> RaceEventStateProxy { get; }

    GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig> RoyaleEventStateProxy { get; }

    GenericEventStateProxy<PBTeamCoopEventState, TeamEventConfig> TeamEventStateProxy { get; }

    ChallengeTriviaStateProxy ChallengeTriviaStateProxy { get; }

    SdbStateProxy SdbStateProxy { get; }

    TeamDataCacheProxy TeamDataCacheProxy { get; }

    PassportInfo PassportInfo { get; }

    POIRewardsInfo POIRewardsInfo { get; }

    /// <summary>Whether the win streak was just migrated from an older save.</summary>
    bool SdbMigrated { get; }

    /// <summary>The days since the last session. The value is not saved.</summary>
    int DaysSinceLastVisit { get; set; }

    long NextLifeTimestamp { get; set; }

    long InfiniteLivesEndTimestamp { get; set; }

    int MaxLives { get; set; }

    /// <summary>The purchase that raises the number of lives was applied.</summary>
    bool HeartWellApplied { get; set; }

    PBGacha Gacha { get; }

    PBWallet Wallet { get; }

    PBPromotionData PromotionData { get; }

    Dictionary<string, string> EndlessTreasureProgress { get; }

    /// <summary>Gifts from the makers of the game.</summary>
    Dictionary<string, int> AdminGifts { get; set; }

    Dictionary<string, double> LastAppliedGiftEntity { get; }

    /// <summary>Raised when a modal or a marker is seen for the first time.</summary>
    event Action<string> ModalVisited;

    PBBasketData BasketData { get; }

    List<string> InteractedPromotions { get; }

    Dictionary<string, PBQuestProgress?> QuestProgress { get; }

    List<string> ExpiredQuests { get; }

    List<string> CompletedQuests { get; }

    Dictionary<string, PBMapPlaceable?> Placeables { get; }

    List<PBCollectionSet> CollectionSets { get; }

    /// <summary>The collected cards by set.</summary>
    Dictionary<string, List<PBCollectionCard>?> CollectionCards { get; }

    Dictionary<string, PBEpisodeSceneProgress?> EpisodeScenesProgress { get; }

    /// <summary>The scene of the story where the player is.</summary>
    string? CurrentEpisodeScene { get; set; }

    /// <summary>The unlocked scenes, in the order of unlocking.</summary>
    List<string> OpenedEpisodeScenes { get; }

    int WildCardTokenAmount { get; set; }

    /// <summary>Tokens gained that the card collection has not shown yet.</summary>
    int WildCardTokenAmountDelta { get; set; }

    PBTutorialPersistentData TutorialPersistentData { get; }

    Dictionary<string, int> UsedDailyTriviaUids { get; }

    /// <summary>Wonders that the server has not confirmed yet.</summary>
    List<string> NotValidatedVIPWonders { get; }

    WeeklyLeaderboardState WeeklyLeaderboardState { get; }

    PBDailyLoginData DailyLoginData { get; }

    DailyTaskState DailyTaskState { get; }

    double InstallDate { get; }

    double SaveTime { get; }

    bool IsFBConnectRewardReceived { get; set; }

    /// <summary>Version of the game that loaded the save last.</summary>
    string? CurrentVersion { get; }

    string? PreviousVersion { get; }

    List<string> AnsweredSurveys { get; }

    long LastSeenMessageTimestamp { get; set; }

    long LastSeenIceBreakerAnswersTimestamp { get; set; }

    List<string> PendingToBeExecutedDeepLinks { get; }

    List<string> PendingToBeConsumedDeepLinks { get; }

    List<double> LastTeamVsTeamNudges { get; }

    Dictionary<string, int> ChallengesStartedByPlayerUid { get; }

    List<string> DiscardedChallengePlayerUids { get; }

    Dictionary<string, int> ChallengeTriviaSeenTimes { get; }

    /// <summary>Migrates the coins of an old save to the current prices, once.</summary>
    void UpdateEconomy();

    void AddNuxStepCompleted(string name);

    bool IsNuxStepCompleted(string name);

    bool IsVisited(string name);

    /// <summary>Notes that the player has seen the modal.</summary>
    void MarkAsVisited(ModalsType modalType);

    void MarkAsVisited(string? name);

    void CompleteTutorialStep(string step);

    bool HasCompletedTutorialStep(string step);

    bool TryGetAdCooldownState(string key, out PlayerAdData adData);

    void SetAdCooldownState(string key, PlayerAdData adData);

    /// <summary>Returns the time of the last interaction with a system, or -1 if there was none.</summary>
    double GetLastInteractionTimestamp(string system);

    void UpdateLastInteractionTimestamp(string system, double timestamp);
}
