using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

// What the player has reached.
public partial interface IPlayer
{
    Dictionary<string, PBQuestProgress?> QuestProgress { get; }

    List<string> ExpiredQuests { get; }

    List<string> CompletedQuests { get; }

    Dictionary<string, PBMapPlaceable?> Placeables { get; }

    List<PBCollectionSet> CollectionSets { get; }

    /// <summary>By set.</summary>
    Dictionary<string, List<PBCollectionCard>?> CollectionCards { get; }

    Dictionary<string, PBEpisodeSceneProgress?> EpisodeScenesProgress { get; }

    /// <summary>The scene of the story where the player is.</summary>
    string? CurrentEpisodeScene { get; set; }

    /// <summary>In the order in which they were opened.</summary>
    List<string> OpenedEpisodeScenes { get; }

    int WildCardTokenAmount { get; set; }

    /// <summary>Tokens gained and not yet reported.</summary>
    int WildCardTokenAmountDelta { get; set; }

    PBTutorialPersistentData TutorialPersistentData { get; }

    Dictionary<string, int> UsedDailyTriviaUids { get; }

    /// <summary>Wonders that the server has not confirmed yet.</summary>
    List<string> NotValidatedVIPWonders { get; }

    WeeklyLeaderboardState WeeklyLeaderboardState { get; }

    PBDailyLoginData DailyLoginData { get; }

    DailyTaskState DailyTaskState { get; }
}
