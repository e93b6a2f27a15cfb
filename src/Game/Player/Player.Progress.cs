/*
 * Gives access to the parts of the saved record that hold quests, city, collections, events and
 * daily activities. Nothing is computed or checked here: each property reads PlayerDO anew, and
 * the few setters write straight to it. The collections must already exist in the record, since
 * the getters do not create them.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.City;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Player;

// The player's progress.
public partial class Player
{
    /// <summary>
    /// A quest's key can be present with a null value, so finding the key is not enough; the other
    /// dictionaries with nullable values need the same check.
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
        // Does not add the scene to OpenedEpisodeScenes; the caller keeps the two in step.
        set => PlayerDO.CurrentEpisodeScene = value;
    }

    public List<string> OpenedEpisodeScenes => PlayerDO.OpenedEpisodeScenes!;

    /// <summary>
    /// Counts tokens, not whole cards; WildCardsCount and WildCardTokensCount split it into cards
    /// and remainder.
    /// </summary>
    public int WildCardTokenAmount
    {
        get => PlayerDO.WildCardTokenAmount;
        set => PlayerDO.WildCardTokenAmount = value;
    }

    public int WildCardTokenAmountDelta
    {
        get => PlayerDO.WildCardTokenAmountDelta;
        // Stored separately: setting it leaves WildCardTokenAmount as it was.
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
}
