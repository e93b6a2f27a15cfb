/*
 * Shows the scenes of the map being restored, and the features a player uses alone, such as
 * quests, cards and trivia. The list of legs builds each start from won levels, stars and scenes
 * already built, with one leg for every name in the scene list. The walks then tap through the
 * Journey, and take shortcuts in code where play would be long, such as marking tasks as built or
 * handing out tokens. Pictures are kept at moments that a later step would change.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Meta.Collection.WildCards;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.Episodes;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.DevTools.Tours;

/// <summary>The scenes of the map, and the features that a player uses alone: quests, cards and the daily question.</summary>
internal static class MapLegs
{
    private const int TasksPerScene = 8;
    private const int StarsForHarbour = 15;
    /// <summary>
    /// Fewer stars than in the harbour leg, with the same number of won levels, so that only a part
    /// of the tasks can be offered.
    /// </summary>
    private const int StarsForSomeTasks = 5;

    /// <summary>
    /// The order counts: ArrivedIn uses the position both for the number of won levels and for
    /// which scenes come before.
    /// </summary>
    private static readonly string[] s_scenes = ["airport", "paris", "oasis", "aurora"];

    public static IEnumerable<Leg> All =>
    [
        new("harbour", new JourneyStart { LevelsWon = StarsForHarbour, Stars = StarsForHarbour }, RestoreHarbour),
        new("some-tasks", new JourneyStart { LevelsWon = StarsForHarbour, Stars = StarsForSomeTasks }, OfferSomeTasks),
        .. s_scenes.Select(static (uid, index) => new Leg(uid, ArrivedIn(index), LookAtScene)),
        new("quests", new JourneyStart { LevelsWon = 19, Save = JourneyScenes.Built((s_scenes[0], TasksPerScene)) }, DoQuests),
        new("cards", new JourneyStart { LevelsWon = 25 }, CollectCards),
        new("trivia", new JourneyStart { LevelsWon = JourneyTrivia.LevelsForDailyTrivia, HasDailyTrivia = true }, AnswerDaily),
    ];

    /// <summary>
    /// Builds the start of a player who has just reached a scene: all scenes before it are
    /// complete, and it has no tasks done. For oasis, index 2, that gives 5 + 2 * 15 = 35 won
    /// levels, airport and paris with 8 tasks each, and oasis with 0.
    /// </summary>
    private static JourneyStart ArrivedIn(int scene) => new()
    {
        LevelsWon = 5 + (scene * StarsForHarbour),
        Save = JourneyScenes.Built([.. s_scenes[..scene].Select(static uid => (uid, TasksPerScene)), (s_scenes[scene], 0)]),
    };

    private static void RestoreHarbour(Journey journey)
    {
        journey.OpenConstruction();
        journey.Tap("BatchBuildButton");
        journey.WaitUntil(() => journey.Modals.IsShowingModal(ModalsType.CurrenciesRewardModal), "the reward shows", 120);
        journey.Follow("CurrenciesRewardModal/ContinueButton", "NextEpisodeButton");
        journey.FromMap("JournalTab", "ViewButton", "PostcardButton");
    }

    private static void OfferSomeTasks(Journey journey)
    {
        journey.OpenConstruction();
        journey.WaitFor("BatchBuildButton");
        journey.KeepPicture("some-tasks");
    }

    /// <summary>Shows the scene worn, with its first tasks, and restored.</summary>
    private static void LookAtScene(Journey journey)
    {
        journey.ClosePopups();
        journey.KeepPicture("worn");
        journey.OpenConstruction();
        journey.Follow("task_1");
        // The scene is read before its tasks are marked, and its name must be set. Adding every
        // task's uid to the built ones replaces paying for them with stars, and the map shows the
        // change only after the scene is reloaded.
        string scene = journey.Player.CurrentEpisodeScene!;
        journey.BuiltTasks(scene).AddRange(
            journey.Resolve<IEpisodeTaskManager>().GetOrCreateConfigsOf(scene).Select(static task => task.Uid));
        journey.ReloadScene();
        journey.ClosePopups();
        journey.KeepPicture("restored");
    }

    private static void DoQuests(Journey journey)
    {
        journey.FromMap("ProfileButton", "NextPage", "rank_1");
        journey.ClosePopups();
        journey.Tap(journey.WaitFor<DailyTaskHud>());
        journey.Follow("ActionButton", "Task0/SwapButton");
        journey.WinLevels(5);
        journey.DismissUntil(ModalsType.AdLootbox);
        journey.Follow("WatchButton");
        journey.WaitFor<GenericRewardScreen>();
    }

    private static void CollectCards(Journey journey)
    {
        journey.WinLevels();
        journey.DismissUntil(ModalsType.CardsRewardModal);
        journey.Run(10);
        journey.KeepPicture("first-cards");
        journey.OpenCollection();
        journey.Follow("FirstVisit");
        journey.Run(3);
        journey.GoBack();
        journey.Follow("FirstVisit");
        // Cards are found by their parent component and not by name. First throws if no card can
        // be tapped, so the collection has to be open at this point.
        journey.Tap(Sight.Controls().First(static control => control.SceneObject.GetInParents<CollectionCardItem>() is not null));
        journey.Run(1);
        journey.FromMap("CardsTab");
        journey.Tap(journey.WaitFor<WildCardTokenProgressWidget>());
        journey.FromMap("CardsTab", "WildCardButton/Button");
        journey.ClosePopups();
        // Hands out the tokens in code, after the wild card's page has been seen without them. The
        // steps below then go back to the same button to pick a card and use the wild card on it.
        journey.Earn(new() { [CollectionManager.WildCardTokenUId] = 230 });
        journey.Follow("CardsTab");
        journey.Run(3);
        journey.Follow("ContinueButton", "WildCardButton/Button");
        journey.Tap(journey.WaitFor<CardRewardItem>());
        journey.Follow("Use");
    }

    private static void AnswerDaily(Journey journey)
    {
        journey.FromMap("CoinsButton", "StoreModal/GoButton");
        journey.AnswerQuestion(isCorrect: true);
        journey.LeaveAnswer();
        // A day away makes the next daily question due, so one walk covers both a right and a
        // wrong answer.
        journey.Restart(TimeSpan.FromDays(1));
        journey.DismissUntil(ModalsType.DailyTrivia);
        journey.AnswerQuestion(isCorrect: false);
        journey.LeaveAnswer();
    }
}
