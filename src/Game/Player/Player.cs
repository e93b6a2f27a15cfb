/*
 * Puts one object in front of a PBPlayer record, so that game code reads and changes the saved
 * data through properties, small methods and specialised wrappers. The constructor must first
 * complete the record, because the wrappers and the getters marked with ! expect its parts to be
 * there. After that nearly all state lives in PlayerDO, and a change made here is in the record at
 * once. A few values, such as DaysSinceLastVisit, exist only on this object and are not written to
 * the record here.
 */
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

/// <summary>Wraps a saved player's record and fills in its missing parts. It never saves by itself.</summary>
public class Player : IPlayer
{
    /// <summary>
    /// Factor by which UpdateEconomy converts coin counts, once per record.
    /// </summary>
    private const int CoinsPerOldCoin = 10;

    /// <summary>
    /// Keeps the given record itself and fills it in place, so the caller's object changes too. The
    /// order of the first steps matters: check for migration, complete, then wrap.
    /// </summary>
    public Player(PBPlayer record)
    {
        PlayerDO = record;
        // Asked before Complete fills in missing parts, so the answer reflects the record as it
        // arrived.
        SdbMigrated = PlayerRecordCompletion.CanMigrateWinCounts(record);
        PlayerRecordCompletion.Complete(record);
        // From here on the wrappers are given parts of the completed record; moving one above
        // Complete could hand it a null.
        Inventory = new Inventory(record.Inventory!);
        ObjectivesProgress = new ObjectivesProgress(record.ObjectivesInProgress!);
        PassportInfo = new PassportInfo(record.PassportGameEventRecords!);
        SocialInfo = new SocialInfo(record.SocialData!);
        GameEventStateProxy = new GameEventStateProxy(record.GameEventStates!, record.GameEventPersistentState!);
        RaceEventStateProxy = new GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig>(record.RaceEventStates);
        RoyaleEventStateProxy = new GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig>(record.RoyaleEventStates);
        TeamEventStateProxy = new GenericEventStateProxy<PBTeamCoopEventState, TeamEventConfig>(record.TeamEventStates);
        TeamDataCacheProxy = new TeamDataCacheProxy(record.TeamDataCache!);
        // This wrapper and the two below receive the whole record instead of one part of it.
        POIRewardsInfo = new POIRewardsInfo(record);
        ChallengeTriviaStateProxy = new ChallengeTriviaStateProxy(record);
        SdbStateProxy = new SdbStateProxy(record);
    }

    /// <summary>
    /// Raised by MarkAsVisited with the name, only on the first visit.
    /// </summary>
    public event Action<string>? ModalVisited;

    /// <summary>
    /// The reference is fixed for the life of this object, so another record needs a new Player.
    /// </summary>
    public PBPlayer PlayerDO { get; }

    public IInventory Inventory { get; }

    /// <summary>
    /// Assigning another object replaces only this wrapper; the setter does not touch the record's
    /// ObjectivesInProgress.
    /// </summary>
    public IObjectivesProgress ObjectivesProgress { get; set; }

    public ISocialInfo SocialInfo { get; }

    public GameEventStateProxy GameEventStateProxy { get; }

    public GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig> RaceEventStateProxy { get; }

    public GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig> RoyaleEventStateProxy { get; }

    public GenericEventStateProxy<PBTeamCoopEventState, TeamEventConfig> TeamEventStateProxy { get; }

    public ChallengeTriviaStateProxy ChallengeTriviaStateProxy { get; }

    public SdbStateProxy SdbStateProxy { get; }

    public TeamDataCacheProxy TeamDataCacheProxy { get; }

    public PassportInfo PassportInfo { get; }

    public POIRewardsInfo POIRewardsInfo { get; }

    /// <summary>
    /// Fixed at construction and not recomputed, even if the record changes later.
    /// </summary>
    public bool SdbMigrated { get; }

    /// <summary>
    /// Held only in memory: it starts at 0 for each new Player until someone sets it.
    /// </summary>
    public int DaysSinceLastVisit { get; set; }

    /// <summary>
    /// Values may be null even where the key exists, so check the value as well as the key.
    /// </summary>
    public Dictionary<string, PBQuestProgress?> QuestProgress => PlayerDO.QuestProgress!;

    public List<string> ExpiredQuests => PlayerDO.ExpiredQuests!;

    public List<string> CompletedQuests => PlayerDO.CompletedQuests!;

    public Dictionary<string, PBMapPlaceable?> Placeables => PlayerDO.Placeables!;

    public List<PBCollectionSet> CollectionSets => PlayerDO.CollectionSets!;

    public Dictionary<string, List<PBCollectionCard>?> CollectionCards => PlayerDO.CollectionCards!;

    public Dictionary<string, PBEpisodeSceneProgress?> EpisodeScenesProgress => PlayerDO.EpisodeScenesProgress!;

    public string? CurrentEpisodeScene
    {
        get => PlayerDO.CurrentEpisodeScene;
        // Leaves OpenedEpisodeScenes alone; opening a scene needs a separate change to that list.
        set => PlayerDO.CurrentEpisodeScene = value;
    }

    public List<string> OpenedEpisodeScenes => PlayerDO.OpenedEpisodeScenes!;

    public int WildCardTokenAmount
    {
        get => PlayerDO.WildCardTokenAmount;
        set => PlayerDO.WildCardTokenAmount = value;
    }

    public int WildCardTokenAmountDelta
    {
        get => PlayerDO.WildCardTokenAmountDelta;
        // Has no effect on WildCardTokenAmount, which must be changed separately.
        set => PlayerDO.WildCardTokenAmountDelta = value;
    }

    public PBTutorialPersistentData TutorialPersistentData => PlayerDO.TutorialPersistentData!;

    public Dictionary<string, int> UsedDailyTriviaUids => PlayerDO.UsedDailyTriviaUids!;

    public List<string> NotValidatedVIPWonders => PlayerDO.NotValidatedVIPWonders!;

    public WeeklyLeaderboardState WeeklyLeaderboardState => PlayerDO.WeeklyLeaderboardState!;

    public PBDailyLoginData DailyLoginData => PlayerDO.DailyLoginData!;

    public DailyTaskState DailyTaskState => PlayerDO.DailyTaskState!;

    public Dictionary<string, int> LevelStageUnlocked => PlayerDO.LevelStageUnlocked!;

    /// <summary>Objectives without a quest.</summary>
    public List<PBObjectiveProgress> OrphanObjectivesInProgress => PlayerDO.OrphanObjectivesInProgress!;

    public Dictionary<string, BattlePassProgress?> BattlePassProgress => PlayerDO.BattlePassProgress!;

    public long NextLifeTimestamp
    {
        get => PlayerDO.NextLifeTimestamp;
        set => PlayerDO.NextLifeTimestamp = value;
    }

    /// <summary>
    /// The record spells this field InfiniteLifeEndTimestamp; both names mean the same stored
    /// value.
    /// </summary>
    public long InfiniteLivesEndTimestamp
    {
        get => PlayerDO.InfiniteLifeEndTimestamp;
        set => PlayerDO.InfiniteLifeEndTimestamp = value;
    }

    public int MaxLives
    {
        get => PlayerDO.MaxLives;
        set => PlayerDO.MaxLives = value;
    }

    public bool HeartWellApplied
    {
        get => PlayerDO.HeartWellApplied;
        set => PlayerDO.HeartWellApplied = value;
    }

    public PBGacha Gacha => PlayerDO.Gacha!;

    /// <summary>
    /// UpdateEconomy rescales the coins in here, so amounts read before and after its first run
    /// differ in scale.
    /// </summary>
    public PBWallet Wallet => PlayerDO.Wallet!;

    public PBPromotionData PromotionData => PlayerDO.PromotionData!;

    public Dictionary<string, string> EndlessTreasureProgress => PlayerDO.EndlessTreasureProgress!;

    public Dictionary<string, int> AdminGifts
    {
        get => PlayerDO.AdminGifts!;
        set => PlayerDO.AdminGifts = value;
    }

    public Dictionary<string, double> LastAppliedGiftEntity => PlayerDO.LastAppliedGiftEntity!;

    /// <summary>
    /// Sits inside PromotionData, so both that part and its list must exist.
    /// </summary>
    public List<string> InteractedPromotions => PromotionData.InteractedPromotions!;

    public PBBasketData BasketData
    {
        get
        {
            // Reading can change the record: a missing basket is created and stored, so that later
            // reads and writes reach the same one.
            PBBasketData basket = PlayerDO.BasketData ??= new PBBasketData();
            // An existing basket can still lack its collections, so each is checked separately
            // from the basket.
            basket.LastPurchaseTimestamp ??= [];
            basket.LastClaimTimestamp ??= [];
            return basket;
        }
    }

    public double InstallDate => PlayerDO.InstallDate;

    public double SaveTime => PlayerDO.SaveTime;

    public bool IsFBConnectRewardReceived
    {
        get => PlayerDO.IsFBConnectRewardReceived;
        set => PlayerDO.IsFBConnectRewardReceived = value;
    }

    public string? CurrentVersion
    {
        get => PlayerDO.CurrentVersion;
        // Overwrites the old version without keeping it; PreviousVersion has to be set by the
        // caller first.
        set => PlayerDO.CurrentVersion = value;
    }

    public string? PreviousVersion
    {
        get => PlayerDO.PreviousVersion;
        set => PlayerDO.PreviousVersion = value;
    }

    public List<string> AnsweredSurveys => PlayerDO.AnsweredSurveys!;

    public long LastSeenMessageTimestamp
    {
        get => PlayerDO.LastSeenMessageTimestamp;
        // No comparison with the stored time, so an earlier value would replace a later one.
        set => PlayerDO.LastSeenMessageTimestamp = value;
    }

    public long LastSeenIceBreakerAnswersTimestamp
    {
        get => PlayerDO.LastSeenIceBreakerAnswersTimestamp;
        set => PlayerDO.LastSeenIceBreakerAnswersTimestamp = value;
    }

    public List<string> PendingToBeExecutedDeepLinks => PlayerDO.PendingToBeExecutedDeepLinks!;

    public List<string> PendingToBeConsumedDeepLinks => PlayerDO.PendingToBeConsumedDeepLinks!;

    public List<double> LastTeamVsTeamNudges => PlayerDO.LastTeamVsTeamNudges!;

    public Dictionary<string, int> ChallengesStartedByPlayerUid => PlayerDO.ChallengesStartedByPlayerUid!;

    public List<string> DiscardedChallengePlayerUids => PlayerDO.DiscardedChallengePlayerUids!;

    public Dictionary<string, int> ChallengeTriviaSeenTimes => PlayerDO.ChallengeTriviaSeenTimes!;

    /// <summary>
    /// Converts old coin amounts to the new scale. The flag is part of the record, so once saved it
    /// also stops a repeat after the next load.
    /// </summary>
    public void UpdateEconomy()
    {
        if (PlayerDO.UpdatedEconomy)
            return;

        // Set before the wallet is looked up, so a player without regular coins is marked as
        // converted too, and coins gained later are not multiplied.
        PlayerDO.UpdatedEconomy = true;
        if (Wallet.WalletCurrency?.GetValueOrDefault("regular") is not { } coins)
            return;

        // Both sides must grow by the same factor to keep the difference in proportion: 120 earned
        // and 50 spent become 1200 and 500, so 70 becomes 700.
        coins.Earned *= CoinsPerOldCoin;
        coins.Spent *= CoinsPerOldCoin;
    }

    public bool IsVisited(string name) => TutorialPersistentData.VisitedModals!.Contains(name);

    /// <summary>
    /// Saves the member's name, not its number: members may be reordered, but a renamed one loses
    /// its visits.
    /// </summary>
    public void MarkAsVisited(ModalsType modalType) => MarkAsVisited(modalType.ToString());

    /// <summary>
    /// Accepts null and does nothing with it. Names given as text share one collection with modal
    /// types, so equal names count as the same visit.
    /// </summary>
    public void MarkAsVisited(string? name)
    {
        if (name is null || IsVisited(name))
            return;

        // Stored before the event is raised, so a handler that calls IsVisited for this name gets
        // true.
        TutorialPersistentData.VisitedModals!.Add(name);
        ModalVisited?.Invoke(name);
    }

    /// <summary>
    /// Completing a step again just writes the same entry, so repeats do no harm;
    /// HasCompletedTutorialStep tests only for the key.
    /// </summary>
    public void CompleteTutorialStep(string step) => TutorialPersistentData.StepsCompletedDict![step] = 1;

    public bool HasCompletedTutorialStep(string step) => TutorialPersistentData.StepsCompletedDict!.ContainsKey(step);

    public void AddNuxStepCompleted(string name) => PlayerDO.CurrentNuxStep!.Add(name);

    public bool IsNuxStepCompleted(string name) => PlayerDO.CurrentNuxStep!.Contains(name);

    /// <summary>
    /// Only raises the counter; the steps in CurrentNuxStep are not cleared here.
    /// </summary>
    public void IncreaseNuxStages() => PlayerDO.NuxCompleted++;

    /// <summary>
    /// The -1 tells a system that was never used from one with a stored time of 0.
    /// </summary>
    public double GetLastInteractionTimestamp(string system) =>
        PlayerDO.LastInteractionTimestamps!.GetValueOrDefault(system, -1);

    public void UpdateLastInteractionTimestamp(string system, double timestamp) =>
        PlayerDO.LastInteractionTimestamps![system] = timestamp;

    /// <summary>
    /// False means no entry for the key, or no ad data at all; adData is then the default value and
    /// should not be taken for a stored state. Looking up does not create anything in the record.
    /// </summary>
    public bool TryGetAdCooldownState(string key, out PlayerAdData adData)
    {
        PBPlayerAdData? stored = PlayerDO.AdData?.GetValueOrDefault(key);
        adData = stored is null ? default : new PlayerAdData(stored.CooldownEndTime, stored.NumWatched);
        return stored is not null;
    }

    public void SetAdCooldownState(string key, PlayerAdData adData)
    {
        // Ad data may be missing from the record, so the first write creates it.
        PlayerDO.AdData ??= [];
        // Replaces the whole entry, so the caller must pass both the end time and the watched
        // count, not just the one that changed.
        PlayerDO.AdData[key] = new PBPlayerAdData
        {
            CooldownEndTime = adData.CooldownEndTime,
            NumWatched = adData.NumWatched,
        };
    }
}
