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
            journey.WaitUntil(() => journey.Modals.IsShowingModal(ModalsType.CurrenciesRewardModal), "the reward shows", 120);
            journey.Follow("CurrenciesRewardModal/ContinueButton", "NextEpisodeButton");
        }),
        new("daily question", new() { LevelsWon = JourneyTrivia.LevelsForDailyTrivia, HasDailyTrivia = true }, static journey =>
        {
            journey.FromMap("CoinsButton", "StoreModal/GoButton");
            journey.AnswerQuestion(isCorrect: true);
            journey.LeaveAnswer();
        }),
        new("daily tasks", new JourneyStart { LevelsWon = 19, Save = SkipTaskIntro }, static journey => ClaimTasks(journey, 3))
        {
            Alternatives =
            [
                new("Each task is paid by itself.", static journey => ClaimTasks(journey, 1)),
                new("Each task is paid by itself.", static journey => ClaimTasks(journey, 2)),
            ],
            Prepare = static journey => journey.Resolve<IDailyTasksManager>().GetCurrentTasks()
                .ForEach(static task => task.Progress = MoreThanAnyGoal),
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
                journey.MoveClock(TimeSpan.FromHours(6));
            },
        },
    ];

    private static void ClaimTasks(Journey journey, int count)
    {
        journey.Tap(journey.WaitFor<DailyTaskHud>());
        for (int row = 0; row < count; row++)
            journey.Follow($"Task{row}/ClaimButton");
    }

    private static void SkipTaskIntro(PBPlayer save) =>
        save.DailyTaskState = new DailyTaskState { IntroductionAlreadyShown = true };
}
