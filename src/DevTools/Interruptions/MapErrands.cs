/*
 * Scripts what a player can do from the map besides playing levels, as errands with a start, a
 * walk and at times a Prepare step. InterruptionCheck calls Prepare once, after it has harvested
 * the map, and then reads the state from which the walks start. These errands name no
 * alternatives, so a disturbed player must come to what they owned either before or after the
 * walk.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;
using Tilewind.LocalServer.Features.Trivia;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Meta.DailyTasks;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Interruptions;

/// <summary>What the map offers beside its levels: scenes, questions, tasks, ranks and cards.</summary>
internal static class MapErrands
{
    private const int MoreThanAnyGoal = 999;

    public static IEnumerable<Errand> All =>
    [
        new("scene", new JourneyStart { LevelsWon = 15, Stars = 15 }, static journey =>
        {
            journey.OpenConstruction();
            journey.Tap("BatchBuildButton");
            // The first button followed below belongs to the reward modal, so the walk cannot go
            // on until that shows.
            journey.WaitUntil(() => journey.Modals.IsShowingModal(ModalsType.CurrenciesRewardModal), "the reward shows", 120);
            journey.Follow("CurrenciesRewardModal/ContinueButton", "NextEpisodeButton");
        }),
        new("daily question", new() { LevelsWon = JourneyTrivia.LevelsForDailyTrivia, HasDailyTrivia = true }, static journey =>
        {
            journey.FromMap("CoinsButton", "StoreModal/GoButton");
            journey.AnswerQuestion(isCorrect: true);
            journey.LeaveAnswer();
        }),
        new("daily tasks", new JourneyStart { LevelsWon = 19, Save = Errands.SkipTaskIntro }, static journey =>
        {
            journey.Tap(journey.WaitFor<DailyTaskHud>());
            journey.Follow("Task0/ClaimButton");
        })
        {
            Prepare = static journey =>
            {
                List<TaskState> tasks = journey.Resolve<IDailyTasksManager>().GetCurrentTasks();
                // Each task gets a progress of 999 and counts as claimed, then the first is opened
                // again, so that Task0 is the one with a reward left to claim. The list must not
                // be empty.
                tasks.ForEach(static task => (task.Progress, task.IsClaimed) = (MoreThanAnyGoal, true));
                tasks[0].IsClaimed = false;
            },
        },
        new("rank", new JourneyStart { LevelsWon = 15, Save = JourneyScenes.Built(("airport", 8)) }, static journey =>
            journey.FromMap("ProfileButton", "NextPage", "rank_1")),
        new("wild card", new JourneyStart { LevelsWon = 27 }, static journey =>
        {
            journey.FromMap("CardsTab");
            journey.Run(3);
            journey.Follow("ContinueButton", "WildCardButton/Button");
            journey.Tap(journey.WaitFor<CardRewardItem>());
            journey.Follow("Use");
        })
        {
            Prepare = static journey =>
            {
                journey.SkipCollectionIntro();
                // Earned here and not in the walk, so that the tokens belong to the state before
                // the errand and only their use is compared.
                journey.Earn(new() { [CollectionManager.WildCardTokenUId] = 230 });
            },
        },
        new("challenge", new JourneyStart { LevelsWon = JourneyTrivia.LevelsForChallenges }, static journey =>
        {
            journey.OpenChallenges();
            journey.Tap("Challenge/PlayButton");
            journey.AnswerQuestion(isCorrect: false);
            journey.LeaveAnswer();
        })
        {
            Prepare = static journey =>
            {
                journey.SendChallengesTo(QuizTemper.Expert);
                // The six hours pass before the starting state is read, so they are not part of
                // the disturbed walk.
                journey.MoveClock(TimeSpan.FromHours(6));
            },
        },
    ];
}
