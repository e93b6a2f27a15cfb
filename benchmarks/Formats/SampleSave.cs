/*
 * Builds one large player object whose content is the same on each call, with no clock and no
 * random numbers. SaveRead and SaveWrite both start from it, so a change to a count or a text here
 * shifts the figures of both. Create fills the top level, the other Create methods make single
 * entries from a number, and List and ByName repeat them.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Benchmarks.Formats;

/// <summary>Builds the save of a long-time player: 600 levels, about 33 KB.</summary>
internal static class SampleSave
{
    /// <summary>
    /// A constant instead of the clock keeps the bytes the same from run to run.
    /// </summary>
    private const double Now = 1.75e9;

    public static PBPlayer Create() => new()
    {
        SaveTime = Now,
        InstallDate = 1.6e9,
        CurrentVersion = "5.12.0",
        PreviousVersion = "5.11.2",
        MaxLives = 5,
        NextLifeTimestamp = (long)Now,
        TotalIAPUSD = 99.8,
        IAPHistory = List(20, i => new PBIAPRecord { Uid = $"com.game.pack{i}", PriceUSD = 4.99, Timestamp = Now + i }),
        Wallet = new PBWallet
        {
            WalletCurrency = ByName<PBWalletCurrency?>(8, "currency", i => new() { Bought = i * 10, Earned = i * 100000 }),
            WalletResource = ByName<PBWalletResource?>(5, "resource", i => new() { Earned = i }),
        },
        Inventory = new PBInventory
        {
            Boosters = ByName(12, "booster", i => i % 3),
            PlayerItems = ByName(10, "item", i => i),
            InfiniteBoostersTimeStamps = ByName(4, "booster", i => (long)Now + i),
        },
        LevelStates = List(600, CreateLevel),
        EpisodeScenesProgress = ByName<PBEpisodeSceneProgress?>(12, "scene", CreateScene),
        ObjectivesInProgress = ByName<PBObjectiveProgress?>(40, "quest_objective_", CreateObjective),
        CompletedQuests = List(150, i => $"quest_completed_{i}"),
        GameEventStates = ByName<PBGameEventState?>(12, "event", CreateEvent),
        UsedDailyTriviaUids = ByName(60, "trivia", _ => 1),
        CollectionSets = List(15, i => new PBCollectionSet { Id = $"set{i}", Claimed = i < 3 }),
        CollectionCards = ByName<List<PBCollectionCard>?>(15, "set", CreateCards),
        TutorialPersistentData = new PBTutorialPersistentData
        {
            StepsCompletedDict = ByName(40, "tutorial_step_", _ => 1),
            VisitedModals = List(40, i => $"Modal{i}"),
        },
        PromotionData = new PBPromotionData
        {
            PromotionsDisplayCount = ByName(30, "promotion", i => i),
            PromotionsActivationTime = ByName(30, "promotion", i => Now + i),
        },
    };

    /// <summary>
    /// The remainders vary the values from level to level: level 1 gets stage 2, plays of 2, 1 and
    /// 0 and a loss streak of 1, while level 600 gets stage 1, plays of 1, 0 and 0 and no streak.
    /// </summary>
    private static LevelState CreateLevel(int number) => new()
    {
        SourceUid = $"level{number}",
        Type = (int)LevelStateType.AvailableToPlay,
        Stage = 1 + (number % 3),
        NumTimesPlayed = [1 + (number % 4), number % 2, 0],
        LossStreak = number % 5,
    };

    /// <summary>
    /// Twelve scenes with eight tasks each add 96 texts, from scene1_task_1 to scene12_task_8.
    /// </summary>
    private static PBEpisodeSceneProgress CreateScene(int number) => new()
    {
        SceneId = $"scene{number}",
        CompletedTasks = List(8, task => $"scene{number}_task_{task}"),
    };

    private static PBObjectiveProgress CreateObjective(int number) => new()
    {
        Uid = $"objective{number}",
        ParentUid = $"quest{number}",
        State = (int)ObjectiveState.InProgress,
        Accumulator = number * 1.5f,
        CreatedAt = Now,
    };

    /// <summary>
    /// Each event holds a small dictionary of its own, so the save also has maps within maps.
    /// </summary>
    private static PBGameEventState CreateEvent(int number) => new()
    {
        Status = (int)GameEventStatus.Active,
        CurrentScore = number * 100,
        EventLaunchUnixUtcTime = Now,
        LastShownScore = ByName(5, "player", i => i * 7),
    };

    /// <summary>
    /// The set's number ties the data together: the cards under the key set3 have the SetId set3,
    /// which is also the Id of a collection set. This holds only while both are made with the same
    /// count.
    /// </summary>
    private static List<PBCollectionCard> CreateCards(int set) =>
        List(9, i => new PBCollectionCard { Id = $"card{set}_{i}", SetId = $"set{set}", IsSeen = true, Amount = i });

    /// <summary>
    /// Numbers start at 1, so a count of 3 calls the function with 1, 2 and 3.
    /// </summary>
    private static List<T> List<T>(int count, Func<int, T> create) => [.. Enumerable.Range(1, count).Select(create)];

    /// <summary>
    /// The number is appended to the name, which keeps the keys distinct: two boosters become
    /// booster1 and booster2. The same number goes to the function that makes the value.
    /// </summary>
    private static Dictionary<string, T> ByName<T>(int count, string name, Func<int, T> create) =>
        Enumerable.Range(1, count).ToDictionary(number => name + number, create);
}
