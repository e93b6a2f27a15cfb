using FBConfig;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Config;
using Tilewind.LocalServer.Features.Trivia;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Meta.Trivia.Hud;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Player;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a player in the daily trivia, on the globe and in the list of challenges.</summary>
internal static class JourneyTrivia
{
    public const int LevelsForDailyTrivia = 17;
    public const int LevelsForChallenges = 39;

    extension(Journey journey)
    {
        public DailyTriviaManager DailyTrivia => journey.Resolve<DailyTriviaManager>();

        public ChallengeTriviaManager ChallengeTrivia => journey.Resolve<ChallengeTriviaManager>();

        /// <summary>Answers the question that shows, daily or of a challenge.</summary>
        /// <param name="isCorrect">False picks a wrong answer.</param>
        /// <param name="taps">2 for a double click.</param>
        public void AnswerQuestion(bool isCorrect, int taps = 1)
        {
            var screen = journey.WaitFor<DailyTriviaQuestionScreen>();
            string question = journey.WaitFor<DailyTriviaQuestionCard>()._questionText.TextId;
            var config = journey.Resolve<IConfig>();
            string? correct = config.Get<DailyTriviaConfig>()!.Values.Select(static row => new TriviaData(row, null))
                .Concat(config.Get<ChallengeTriviaConfig>()!.Values.Select(static row => new TriviaData(row)))
                .First(trivia => trivia.Question == question)
                .FirstAnswer;
            int slot = Array.FindIndex(screen._answerTexts, answer => answer.TextId == correct == isCorrect);
            journey.Tap(screen._answerButtons[slot], taps);
        }

        /// <summary>Waits for the reveal of an answer, and leaves its modal.</summary>
        public void LeaveAnswer()
        {
            var screen = journey.WaitFor<BaseTriviaAnswerScreen>();
            journey.WaitUntil(() => !screen.Blocked, "the answer is revealed");
            journey.Tap("Reveal/ContinueButton");
            journey.WaitUntil(() => !screen.SceneObject.ActiveInHierarchy, "the question has closed");
        }

        /// <summary>Wins levels up to the next challenge, and waits on the globe until it takes input.</summary>
        public GlobeViewPresenter WinUpToGlobe()
        {
            journey.WinLevels(journey.ChallengeTrivia.TotalWinsCount - journey.ChallengeTrivia.CurrentWinCount - 1);
            journey.OpenLevel();
            journey.Win();
            journey.WaitUntil(() => journey.Sees("SEND_CHALLENGE"), "a challenge is offered", JourneyLevels.EndingSeconds);
            journey.Tap("GoButton/Button");
            journey.WaitFor("SendButton");
            return journey.WaitFor<GlobeViewPresenter>();
        }

        /// <summary>Sends a challenge to the player who is selected on the globe, and waits for the map.</summary>
        public void SendChallenge()
        {
            journey.Tap("SendButton");
            journey.WaitFor("GLOBE_CHALLENGE_SENT");
            journey.KeepPicture("globe-sent");
            journey.LeaveLevel();
        }

        /// <summary>Opens the list with its side button, once the backend has told the challenges.</summary>
        public void OpenChallenges()
        {
            journey.WaitUntil(() => journey.ChallengeTrivia.ChallengesInitialized, "the challenges have arrived");
            journey.ClosePopups();
            journey.Tap(journey.WaitFor<ZozaHud>());
            journey.WaitFor<ActiveChallengesPanel>();
        }

        /// <summary>Enables challenges, and sends one to a new computer player of each temper. Returns their ids.</summary>
        public string[] SendChallengesTo(params QuizTemper[] tempers)
        {
            journey.WaitForSignIn();
            journey.ClosePopups();
            journey.Resolve<IAccountManager>().SetChallengesState(true);
            string[] rivals = [.. tempers.Select((_, number) => journey.Server.Run(world => world.Population[number].Id))];
            foreach ((string rival, QuizTemper temper) in rivals.Zip(tempers))
            {
                journey.SetTemper(rival, temper);
                journey.ChallengeTrivia.Challenges.StartChallenge(rival);
            }

            journey.Run(1);
            return rivals;
        }

        public void SetTemper(string rivalId, QuizTemper temper) =>
            journey.Server.Run(world => world.Feature<ComputerRivals>().SetTemper(rivalId, temper));
    }
}
