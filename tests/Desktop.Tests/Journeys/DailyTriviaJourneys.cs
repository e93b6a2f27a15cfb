/*
 * Plays the daily question through a simulated game and checks its streak, payout, schedule,
 * reminder, store link and pictures. Every test creates its own Journey from Start, adjusts it
 * where the case needs another save or time zone, and disposes it at the end. It then taps and
 * moves the clock as a player would, and reads the outcome from journey.DailyTrivia, the coin
 * balance or what Sight finds on screen. Where the question should open by itself, the test calls
 * Restart first.
 */
using Engine.Devices;
using Engine.Ui;
using FBConfig;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Trivia.Hud;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class DailyTriviaJourneys
{
    /// <summary>
    /// Each read builds a new JourneyStart, so a test that varies it with a with-expression leaves
    /// the other tests alone.
    /// </summary>
    private static JourneyStart Start => new() { LevelsWon = JourneyTrivia.LevelsForDailyTrivia, HasDailyTrivia = true };

    [Fact]
    public void Each_correct_day_of_seven_pays_more_then_the_streak_starts_over_as_after_a_wrong_answer()
    {
        // Expected streak after each day's answer, counted on from the saved 3. Pay is 30 coins
        // times the streak: day 0 gives 120, day 3 gives 210, and day 4 wraps to 1 and gives 30.
        // The 0 marks the day that is answered wrongly and pays nothing.
        int[] streaks = [4, 5, 6, 7, 1, 2, 0, 1];
        using var journey = new Journey(Start with { Save = static player => player.DailyTriviaStreak = 3 });

        // Nothing pops up during the first visit of a scene.
        journey.ClosePopups();
        journey.Restart();
        HashSet<string> slotsOfCorrectAnswers = [];
        foreach ((int day, int streak) in streaks.Index())
        {
            bool isCorrect = streak > 0;
            long coins = journey.Coins;
            journey.WaitForModal(ModalsType.DailyTrivia);
            journey.KeepPicture($"daily-question-{day}");
            // FirstAnswer is the right answer, whichever slot shows it. Single fails if its text
            // is missing from the screen or stands there twice.
            UiRect correct = Sight.Named(journey.DailyTrivia.CurrentTrivia.FirstAnswer!).Single();
            slotsOfCorrectAnswers.Add(Sight.PathOf(correct));
            // The second tap must change nothing: the assertion below allows exactly one payout
            // and one step of the streak.
            journey.AnswerQuestion(isCorrect, taps: 2);
            journey.KeepPicture($"daily-answer-{day}");
            journey.LeaveAnswer();
            journey.Restart(TimeSpan.FromDays(1));

            Assert.Equal((day, coins + (30 * streak), streak), (day, journey.Coins, journey.DailyTrivia.Streak));
        }

        // Over the seven correct days the right answer must have left the first slot at least
        // once, which shows that the slots are shuffled.
        Assert.Contains(slotsOfCorrectAnswers, static slot => slot.Contains("Answer2") || slot.Contains("Answer3"));

        // Each cycle asks all questions once.
        int questionCount = journey.Resolve<IConfig>().Get<DailyTriviaConfig>()!.Count;
        for (int cycle = 0; cycle < 2; cycle++)
        {
            // After the long gap the full set of questions is open again and no answers are
            // remembered, even in the second pass, which follows an answered question.
            journey.Restart(TimeSpan.FromDays(5 * 365));
            journey.WaitForModal(ModalsType.DailyTrivia);
            string?[] questions = [.. journey.DailyTrivia.GetRemainingTrivias(day: 0).Select(static row => row.Uid)];
            Assert.Equal(questionCount, questions.Distinct().Count());
            Assert.Empty(journey.DailyTrivia.AnsweredTrivias);
            journey.AnswerQuestion(isCorrect: false);
            journey.LeaveAnswer();
            journey.Restart();
            // A restart on the same day keeps the answered question current. Only the day that
            // passes next, without a restart, moves on to the second one in the list read above.
            Assert.Equal((questions[0], true), (journey.DailyTrivia.CurrentTrivia.Uid, journey.DailyTrivia.IsAnswered));
            journey.Sleep(TimeSpan.FromDays(1));
            journey.Run(2);
            Assert.Equal((questions[1], false), (journey.DailyTrivia.CurrentTrivia.Uid, journey.DailyTrivia.IsAnswered));
        }
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(9)]
    public void The_question_stays_until_midnight_on_the_wall_clock(int hoursFromUtc)
    {
        // This overload creates a zone without daylight saving rules, so BaseUtcOffset is its
        // offset all year.
        var zone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(hoursFromUtc), "test", "test");
        using var journey = new Journey(Start with { Zone = zone });
        string? question = journey.DailyTrivia.CurrentTrivia.Uid;
        journey.WinLevels(2);
        // Moves the local time to 23:54, which is 23.9 hours; from 10:00 that is a step of 13.9
        // hours. The pattern "is var" matches any value and only names the local time, so the
        // default branch isn't taken.
        journey.MoveClock(journey.Now.ToOffset(zone.BaseUtcOffset) is var now ? TimeSpan.FromHours(23.9) - now.TimeOfDay : default);
        journey.WinLevels();
        Assert.Equal(question, journey.DailyTrivia.CurrentTrivia.Uid);

        // Six minutes after 23:54 is local midnight. At -5 or +9 hours that is not midnight in
        // UTC, so a schedule that used UTC would fail here.
        journey.MoveClock(TimeSpan.FromMinutes(6));
        journey.Run(2);
        Assert.NotEqual(question, journey.DailyTrivia.CurrentTrivia.Uid);
    }

    [Fact]
    public void The_side_button_opens_the_question_until_it_is_answered()
    {
        using var journey = new Journey(Start with { Save = static player => player.DailyTriviaStreak = 3 });
        journey.ClosePopups();
        journey.KeepPicture("daily-hud");
        journey.Tap(journey.WaitFor<DailyTriviaHud>());
        journey.AnswerQuestion(isCorrect: false);
        journey.KeepPicture("daily-wrong");
        journey.LeaveAnswer();
        journey.ClosePopups();

        // The save began with a streak of 3, so 0 proves that the wrong answer reset it.
        Assert.Equal(0, journey.DailyTrivia.Streak);
        Assert.Null(Sight.Find<DailyTriviaHud>());
        Assert.Contains(journey.StayAway(TimeSpan.FromDays(2)).Shown, static shown => shown.Title == "Today’s question is here");
    }

    /// <param name="staysOpen">Whether yesterday's answer was left open.</param>
    /// <param name="sleeps">Whether the game's clock stood still in the night.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_click_on_the_reminder_opens_the_question_that_it_asks(bool staysOpen, bool sleeps)
    {
        using var journey = new Journey(Start);
        journey.ClosePopups();
        journey.Restart();
        journey.WaitForSignIn();
        journey.WaitForModal(ModalsType.DailyTrivia);
        journey.AnswerQuestion(isCorrect: true);
        if (!staysOpen)
            journey.LeaveAnswer();

        // With a sleeping clock only 0.1 days, or 2.4 hours, pass in the normal way; the rest of
        // the night follows as a jump of the calendar.
        NotificationTray tray = journey.StayAway(TimeSpan.FromDays(sleeps ? 0.1 : 1));
        if (sleeps)
        {
            // Moves the date without playing the time in between, so due reminders have to be
            // asked for by hand.
            journey.Stage.Clock.SetCalendar(journey.Now + TimeSpan.FromDays(1));
            Notifications.ShowDue();
        }

        (int id, _, string question) = tray.Shown.Single(static shown => shown.Title == "Today’s question is here");
        // Passes the id of the clicked reminder. Its text is the question itself, so the wait
        // below succeeds only if that same question opens.
        journey.ComeBack(id);

        journey.WaitFor(question);
    }

    [Fact]
    public void The_store_leads_to_the_question_and_opens_again_afterwards()
    {
        using var journey = new Journey(Start);
        journey.ClosePopups();
        journey.OpenStore();
        journey.KeepPicture("store-trivia");
        journey.Tap("StoreModal/GoButton");
        journey.AnswerQuestion(isCorrect: true);
        journey.LeaveAnswer();

        // The test doesn't open the store again, so this wait passes only if closing the question
        // brings it back.
        journey.WaitFor("StoreModal/Answered");
        journey.KeepPicture("store-trivia-answered");
    }

    [Fact]
    public void A_question_from_the_server_waits_until_the_open_one_has_closed()
    {
        using var journey = new Journey(Start with { Save = static player => player.IsLocalDailyTrivia = false });
        journey.ClosePopups();
        var account = journey.Resolve<IAccountManager>();
        account.SetTrivia("daily_002", resetTrivia: false);
        journey.DailyTrivia.Show(showStoreOnHide: false, autoPopup: false);
        journey.WaitForModal(ModalsType.DailyTrivia);

        // Arrives while daily_002 is open. The answer must still be booked under daily_002, and
        // daily_003 becomes current only after the card has closed.
        account.SetTrivia("daily_003", resetTrivia: false);
        journey.AnswerQuestion(isCorrect: true);
        journey.LeaveAnswer();

        Assert.Equal(["daily_002"], journey.DailyTrivia.AnsweredTrivias.Keys);
        Assert.Equal("daily_003", journey.DailyTrivia.CurrentTrivia.Uid);

        journey.Minimise(TimeSpan.FromMinutes(2));
        journey.WaitUntil(() => journey.DailyTrivia.IsLocallyScheduled, "the server hands the schedule over");
    }

    [Fact]
    public void A_question_with_a_missing_picture_has_none()
    {
        using var journey = new Journey(Start);
        journey.AllowError("trivia_missing");
        journey.AllowError("Tried to load answer image for trivia odd");
        TriviaImagesLoader images = journey.DailyTrivia.TriviaImagesLoader;
        // Lets the regular pictures finish first, so that the load started below is the one that
        // fails.
        journey.WaitUntil(() => images.IsImagesReady, "the first question's pictures have loaded");

        var row = new ChallengeTriviaConfigT
        {
            Uid = "odd",
            QuestionImageUrl = journey.DailyTrivia.CurrentTrivia.QuestionImageURL,
            AnswerImageUrl = "trivia_missing",
        };
        // TriviaData reads a FlatBuffers table, so the row is packed into bytes and read back. The
        // builder grows beyond its 64 bytes when needed.
        var builder = new Google.FlatBuffers.FlatBufferBuilder(64);
        builder.Finish(ChallengeTriviaConfig.Pack(builder, row).Value);
        images.TryToLoadImagesFor(new TriviaData(ChallengeTriviaConfig.GetRootAsChallengeTriviaConfig(builder.DataBuffer)));
        journey.ClosePopups();
        journey.Tap(journey.WaitFor<DailyTriviaHud>());

        Assert.Null(journey.WaitFor<DailyTriviaQuestionCard>()._image);
    }
}
