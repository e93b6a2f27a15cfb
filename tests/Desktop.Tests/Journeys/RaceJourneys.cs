/*
 * Plays the Regatta, the streak race and the rush against a local server, and compares what the
 * game shows with what the server holds. All tests but the first begin with Start, which opens a
 * journey on a given weekday, signs in and closes the popups. Time passes by moving the clock,
 * mostly through PassTime, which also fetches the standings. Faults make server scripts fail or
 * lose their answers, while Kill, Restart and GoOffline interrupt the game at awkward moments. The
 * checks mostly pair coins with the server's race, so a prize paid twice or a race left behind
 * shows up.
 */
using System.Numerics;
using Engine.Ui;
using Engine.Ui.Controls;
using FBConfig;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.Stakes;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features.Racing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Races.Intros;
using Tilewind.Meta.Races.Standings;
using Tilewind.Player.Saving;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class RaceJourneys
{
    /// <summary>
    /// The names are constants because the InlineData attributes below accept nothing else.
    /// </summary>
    private const string Regatta = JourneyRaces.Regatta;
    private const string StreakRace = JourneyRaces.StreakRace;
    private const string Rush = JourneyRaces.Rush;
    /// <summary>
    /// The script paths select which server call a fault hits, and whose calls CountOf counts.
    /// </summary>
    private const string JoinScript = "/race_event/JoinRaceEvent";
    private const string FetchScript = "/race_event/FetchRaceEvent";
    private const string LeaveScript = "/race_event/LeaveRaceEvent";

    [Fact]
    public void A_player_signs_in_and_races_when_Unix_seconds_no_longer_fit_an_int()
    {
        // Noon on this Monday is 2,209,118,400 in Unix seconds, beyond the 2,147,483,647 that an
        // int can hold. A join time squeezed into an int would miss the range below by far. The
        // 120 seconds leave room for the time that signing in and joining take.
        var monday = new DateTimeOffset(2040, 1, 2, 12, 0, 0, TimeSpan.Zero);
        using var journey = new Journey(new JourneyStart { LevelsWon = 28, Date = monday });

        journey.JoinRace(Regatta);

        Assert.InRange(journey.Race(Regatta).CachedRemoteData!.JoinTimestamp - monday.ToUnixTimeSeconds(), 0, 120);
    }

    [Fact]
    public void The_standings_answer_the_first_tap_while_their_prize_bubble_is_open()
    {
        using Journey journey = Start(DayOfWeek.Monday, levelsWon: 28);
        journey.TapRaceButton(Regatta);
        journey.AcceptRace();
        journey.WaitUntil(static () => Sight.FindAll<RewardInfoController>().Any(), "the bubble opens by itself");
        journey.Run(1);
        journey.KeepPicture("race-prize-bubble");

        // One tap goes to the button's place on the screen. If the open bubble used it up, the
        // level start would not open and the wait below would fail.
        journey.TapAt(Sight.Named("Standings/Continue").First().Position.AsVector2());

        journey.WaitForModal(ModalsType.LevelStart);
    }

    /// <summary>
    /// The rows pin down both the weekday and the level: on a Monday 27 wins offer nothing and 28
    /// offer the Regatta, while a Friday has no race even with 62 wins. A null uid means that no
    /// race shows an icon, and the test ends there.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Monday, 27, null)]
    [InlineData(DayOfWeek.Monday, 28, Regatta)]
    [InlineData(DayOfWeek.Tuesday, 62, Regatta)]
    [InlineData(DayOfWeek.Wednesday, 45, StreakRace)]
    [InlineData(DayOfWeek.Thursday, 62, StreakRace)]
    [InlineData(DayOfWeek.Friday, 62, null)]
    [InlineData(DayOfWeek.Sunday, 62, Rush)]
    public void Each_day_offers_its_race_and_explains_it(DayOfWeek day, int levelsWon, string? uid)
    {
        using Journey journey = Start(day, levelsWon);
        Assert.Equal(uid, journey.Races.GetHighestPriorityEvent(static race => race.ShouldShowIcon)?.Uid);
        if (uid is null)
            return;

        journey.TapRaceButton(uid);
        journey.WaitFor<RaceEventIntroContent>();
        journey.KeepPicture($"race-intro-{uid}");
        journey.Tap("InfoButton");
        journey.WaitForModal(ModalsType.GenericTutorialModal);
        journey.KeepPicture($"race-tutorial-{uid}");
        journey.Tap("ContinueButton");
        journey.AcceptRace();
        journey.Run(1);
        journey.KeepPicture($"race-joined-{uid}");

        // Right after joining, the player stands behind the four bots, in fifth place of five.
        Assert.Equal((5, 4), (journey.Race(uid).GetOwnPlace(), journey.Race(uid).GetBotCountForThisRace()));
    }

    [Fact]
    public void A_Regatta_that_is_claimed_while_leaving_fails_is_paid_once_and_offered_anew()
    {
        using Journey journey = Start(DayOfWeek.Monday, levelsWon: 30);
        OpenStartModal(journey);
        journey.KeepPicture("race-panel-join");
        journey.Tap("Join/Action");
        journey.WaitFor("Race/Root/Ranks");
        journey.MoveClock(TimeSpan.FromHours(11));
        // The goal is 15 points. Thirteen are given here and each of the two wins below adds one,
        // so the second win finishes the race.
        journey.Races.IncrementScores(Regatta, 13);
        // The score shows up in the game before the server has it, so the pair has to be awaited
        // and not just read.
        journey.WaitUntil(() => ScoresOf(journey, Regatta) == (13, 13), "the score is sent");
        journey.WaitUntil(
            static () => Sight.FindAll<StartLevelEventPanelPlayerView>().Any(static row => row._scoreText.Text == "13/15"),
            "the panel shows the new score");
        journey.KeepPicture("race-panel-standings");
        journey.WinLevels();
        journey.WaitUntil(
            () => Sight.Find<RaceEventHud>()?._speechBubbleScaleUpAnimator.LastPlayedForth == true, "the button cheers");
        journey.KeepPicture("race-button");
        journey.TapRaceButton(Regatta);
        journey.Run(4);
        journey.KeepPicture("race-regatta");

        journey.WinLevels();
        WaitForResult(journey);
        journey.Run(2);
        journey.KeepPicture("race-regatta-won");
        // Counted once the result is on screen, so that the coins of the wins themselves are not
        // mistaken for the prize.
        long coins = journey.Coins;
        // With the leave failing, the prize is paid but the server keeps the race with its 15
        // points. The restart must neither pay again nor take the money back.
        journey.Faults.Always(Fault.Http500, LeaveScript);
        journey.ClaimRacePrize();
        journey.ClosePopups();
        journey.Restart();
        Settle(journey);
        Assert.Equal((coins + 500, 15), (journey.Coins, journey.RaceOnServer(Regatta)?.Score));

        // Once the server answers again, the old race can be left and a new one joined. The
        // server's score falls to 0 while the coins stay as they were.
        journey.Faults.Clear();
        journey.Restart();
        journey.JoinRace(Regatta);
        Assert.Equal((coins + 500, 0), (journey.Coins, journey.RaceOnServer(Regatta)?.Score));

        // Fifteen points win the new race at once. Its prize is a second 500, which shows that the
        // guard against paying twice does not block a later race.
        journey.Races.IncrementScores(Regatta, 15);
        PassTime(journey, Regatta, TimeSpan.FromMinutes(1));
        journey.TapRaceButton(Regatta);
        journey.ClaimRacePrize();
        Assert.Equal(coins + 500 + 500, journey.Coins);
    }

    [Fact]
    public void A_loss_ends_a_streak_here_and_on_the_server_and_a_won_stage_leads_to_the_next()
    {
        using Journey journey = Start(DayOfWeek.Wednesday, levelsWon: 47);
        journey.JoinRace(StreakRace);
        journey.WinLevels(2);
        Assert.Equal((2, 2), ScoresOf(journey, StreakRace));
        // Gives the rivals time to score, so that the standings in the pictures are not all at
        // zero.
        PassTime(journey, StreakRace, TimeSpan.FromMinutes(40));
        journey.TapRaceButton(StreakRace);
        journey.Run(4);
        journey.Tap("Banner/Stage");
        journey.Run(0.5);
        journey.KeepPicture("race-streak");
        OpenStartModal(journey);
        journey.KeepPicture("race-panel-streak");

        // One lost level wipes the two points, in the game and on the server alike.
        journey.LoseLevel();
        Assert.Equal((0, 0), ScoresOf(journey, StreakRace));

        // Counting starts again from zero, and three wins in a row complete the first stage.
        journey.WinLevels(3);
        WaitForResult(journey);
        long coins = journey.Coins;
        journey.ClaimRacePrize();
        // The intro of the next stage follows the claim without a further tap on the race button.
        journey.WaitFor<FoodEventIntroContent>();
        journey.KeepPicture("race-next-stage");
        journey.AcceptRace();

        Assert.Equal((coins + 60, "foodcarnival_stage2"), (journey.Coins, journey.RaceOnServer(StreakRace)?.StageId));

        // A lost race is run again in its stage, and a second win leads on again.
        journey.ClosePopups();
        // Drops the race as a loss would. The wait matters, since joining before the server has
        // let the player go could pick up the old race.
        journey.Races.HandleLoss(journey.Race(StreakRace));
        journey.WaitUntil(() => journey.RaceOnServer(StreakRace) is null, "the player has left");
        journey.JoinRace(StreakRace);
        Assert.Equal("foodcarnival_stage2", journey.RaceOnServer(StreakRace)?.StageId);
        Assert.Equal((0, 0), ScoresOf(journey, StreakRace));
        // Five points are the goal of the second stage. Its prize of 120 comes on top of the first
        // stage's 60, so 180 have been paid in all.
        journey.Races.IncrementScores(StreakRace, 5);
        PassTime(journey, StreakRace, TimeSpan.FromMinutes(1));
        journey.TapRaceButton(StreakRace);
        journey.ClaimRacePrize();
        journey.AcceptRace();
        Assert.Equal((coins + 60 + 120, "foodcarnival_stage3"), (journey.Coins, journey.RaceOnServer(StreakRace)?.StageId));
    }

    /// <summary>
    /// A streak of one is at stake in a running level. New race tables in the middle of it must not
    /// disturb it, so the win makes it 2; killing the game counts as a loss and leaves 0.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void During_a_level_a_streak_outlasts_new_tables_but_not_the_end_of_the_game(bool isKilled, int expected)
    {
        using Journey journey = Start(DayOfWeek.Wednesday, levelsWon: 47);
        journey.JoinRace(StreakRace);
        journey.Races.IncrementScores(StreakRace, 1);
        journey.OpenLevel();
        // The move comes before the check because the streak is looked for among the stakes of a
        // level that has been played.
        journey.Swap();
        journey.Run(3);
        Assert.Contains(new LevelStake(LevelStakeKind.RaceEvent), journey.Game.Find<LevelController>().Stakes);

        if (isKilled)
        {
            journey.Kill();
            journey.Start();
        }
        else
        {
            // Announces changed race tables without changing them, while the level still holds on
            // to the running race.
            Config.Config.RaiseConfigUpdated(journey.Resolve<IConfig>(), new HashSet<Type> { typeof(RaceGameEventConfig) });
            journey.Win();
            journey.LeaveLevel();
        }

        Settle(journey);
        // Fetches once more, so that a wrong value on the server would also replace the one in the
        // game.
        journey.Races.GetRaceEvent(StreakRace)!.TryFetchDataSilently();
        journey.Run(1);
        Assert.Equal((expected, expected), ScoresOf(journey, StreakRace));
    }

    [Fact]
    public void A_streak_is_no_longer_at_stake_once_the_rivals_have_won()
    {
        using Journey journey = Start(DayOfWeek.Wednesday, levelsWon: 47);
        journey.JoinRace(StreakRace);
        journey.Races.IncrementScores(StreakRace, 2);
        journey.OpenLevel();
        journey.Swap();
        journey.Run(3);
        // The stake carries the length of the streak, here 2.
        Assert.Contains(new LevelStake(LevelStakeKind.RaceEvent, 2), journey.Game.Find<LevelController>().Stakes);

        // Ten hours are enough for the rivals to reach the goal. The level stays open meanwhile,
        // so its stake has to vanish without the level being reloaded.
        PassTime(journey, StreakRace, TimeSpan.FromHours(10));

        Assert.True(journey.Race(StreakRace).IsFinished);
        Assert.DoesNotContain(journey.Game.Find<LevelController>().Stakes, static stake => stake.Kind == LevelStakeKind.RaceEvent);
    }

    [Fact]
    public void A_rush_is_scored_with_a_pinwheel_claimed_at_its_end_and_returns_after_its_cool_down()
    {
        // A level of five colours, where the cascades of one pinwheel do not reach the goals.
        using Journey journey = Start(DayOfWeek.Sunday, levelsWon: 64);
        journey.JoinRace(Rush);
        OpenStartModal(journey);
        // The last booster in the list is the one that puts the pinwheel on the board, as the wait
        // below confirms.
        journey.Tap(Sight.FindAll<BoosterView>().Last());
        journey.Tap("Play");
        GameController board = journey.WaitForBoard();
        journey.WaitUntil(() => FindPinwheel(board) is not null, "the pinwheel is on the board");
        journey.Run(3);
        var grid = (UiRect)board.GridController.Transform;
        // The cell's coordinates are turned into a place within the grid, moved by the grid's
        // corner and then converted to the screen, so the tap hits the pinwheel wherever the board
        // is laid out.
        journey.TapAt(grid.ToScreen(grid.Rect.Min + board.GridController.ToLocalPosition(FindPinwheel(board)!.Coords)));
        journey.Run(3);
        // The pinwheel must score without ending the level, because the win has to come from the
        // next step.
        Assert.False(board.GameEnded);
        Assert.True(journey.Race(Rush).CurrentScore > 0);
        journey.Win();
        UiButton video = journey.WaitFor<LevelSuccessBaseViewPresenter>()._scoreVideo._adButton;
        journey.WaitUntil(() => video.SceneObject.ActiveInHierarchy, "the video is offered");
        journey.KeepPicture("race-rush-video");
        // Read before the video is watched. Afterwards the score has to be twice this value, both
        // here and on the server.
        int score = journey.Race(Rush).CurrentScore;
        journey.Tap(video);
        journey.WaitForScreen(ScreenType.Map);
        journey.ClosePopups();
        Assert.Equal((2 * score, 2 * score), ScoresOf(journey, Rush));

        // Adds enough points to win against any rival, and the 25 minutes that follow take the
        // clock past the end of the round.
        journey.Races.IncrementScores(Rush, 200);
        PassTime(journey, Rush, TimeSpan.FromMinutes(25));
        journey.TapRaceButton(Rush);
        journey.Run(2);
        journey.KeepPicture("race-rush-won");
        long coins = journey.Coins;
        journey.ClaimRacePrize();
        journey.ClosePopups();
        journey.Restart(away: TimeSpan.FromMinutes(30));
        Settle(journey);
        // Half an hour after the claim the rush is still cooling down, so it refuses to be shown.
        Assert.False(journey.Races.TryToShowRace(journey.Race(Rush), ShowMode.Immediate, RaceInfoOpeningReason.Start));

        // Another half hour passes in two steps, with the game running in between. Then the rush
        // can be joined again, and the prize of 200 has been paid once.
        journey.MoveClock(TimeSpan.FromMinutes(15));
        journey.Run(1);
        journey.MoveClock(TimeSpan.FromMinutes(15));
        journey.JoinRace(Rush);

        Assert.Equal((coins + 200, true), (journey.Coins, journey.Race(Rush).IsEventActive));
    }

    [Fact]
    public void What_the_last_level_of_a_rush_has_brought_is_sent_when_the_round_ends()
    {
        using Journey journey = Start(DayOfWeek.Sunday);
        journey.JoinRace(Rush);
        // Jumps to 50 seconds before the end and leaves the rest to real play, so that a level can
        // be opened first.
        PassTime(journey, Rush, journey.Race(Rush).GetTimeLeft() - TimeSpan.FromSeconds(50));
        journey.OpenLevel();
        journey.WaitUntil(() => journey.Race(Rush).GetTimeLeft() < TimeSpan.FromSeconds(5), "the round is nearly over");
        // The points arrive in the last five seconds. Running on for 8 takes the game past the
        // end, and the server must have them by then.
        journey.Race(Rush).AddScore(7, append: false);

        journey.Run(8);

        Assert.Equal((7, 7), ScoresOf(journey, Rush));
    }

    [Fact]
    public void A_race_begins_at_zero_although_the_leave_of_the_last_one_got_no_answer()
    {
        using Journey journey = Start(DayOfWeek.Monday);
        journey.JoinRace(Regatta);
        journey.Races.IncrementScores(Regatta, 3);
        journey.Run(1);
        journey.AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        // The answer to the leave is lost, so the game cannot know whether the server carried it
        // out. The timeout is logged as an error, which has to be allowed first.
        journey.Faults.Once(Fault.AnswerLost, LeaveScript);
        journey.Races.HandleLoss(journey.Race(Regatta));
        // Joining again makes sense once the game has stopped waiting for the lost answer.
        journey.WaitUntil(() => !journey.Race(Regatta).LeaveRaceInProgress, "the game gives up");
        PassTime(journey, Regatta, TimeSpan.FromMinutes(2));

        journey.JoinRace(Regatta);
        PassTime(journey, Regatta, TimeSpan.FromMinutes(2));

        // The 3 points of the abandoned race must not return on either side, even after another
        // fetch.
        Assert.Equal((0, 0), ScoresOf(journey, Regatta));
    }

    [Fact]
    public void A_race_that_nobody_joined_does_not_stand_in_the_way_of_the_next()
    {
        using Journey journey = Start(DayOfWeek.Wednesday);
        Assert.True(journey.Race(StreakRace).IsLaunched);
        // Four days after a Wednesday it is Sunday, the day of the rush. The streak race was
        // launched but not joined, and it must not keep the start panel from offering the rush.
        journey.Restart(away: TimeSpan.FromDays(4));
        Settle(journey);

        OpenStartModal(journey);
        journey.Tap("Join/Action");

        journey.WaitUntil(() => journey.RaceOnServer(Rush) is not null, "the player has joined the rush");
    }

    [Fact]
    public void Only_the_races_that_the_player_has_unlocked_have_reminders()
    {
        using Journey journey = Start(DayOfWeek.Friday, levelsWon: 45);

        // With 45 wins the Regatta (from 28) and the streak race are unlocked, but the rush is
        // not. The result is sorted by uid, so the expected order says nothing about which race
        // starts first.
        Assert.Equal(
            [StreakRace, Regatta],
            journey.Resolve<IRaceReminderSource>().GetFutureStarts().Select(static start => start.Event.Uid).Order());
    }

    /// <summary>
    /// Six days on, another race may have its day, yet the old prize must still be there to claim.
    /// The last row puts the clock one day back instead, before the race was even won.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Monday, Regatta, 500, 6)]
    [InlineData(DayOfWeek.Wednesday, StreakRace, 60, 6)]
    [InlineData(DayOfWeek.Sunday, Rush, 200, 6)]
    [InlineData(DayOfWeek.Monday, Regatta, 500, -1)]
    public void A_won_prize_waits_until_the_week_is_over_even_if_the_clock_goes_back(
        DayOfWeek day, string uid, int prize, int daysAway)
    {
        using Journey journey = Start(day);
        journey.AllowError("Next life");
        journey.JoinRace(uid);
        journey.Races.IncrementScores(uid, 200);
        // The prize is won but not claimed before the game closes, and the coins are counted here
        // to compare with later.
        PassTime(journey, uid, TimeSpan.FromMinutes(25));
        long coins = journey.Coins;

        journey.Restart(away: TimeSpan.FromDays(daysAway));
        journey.TapRaceButton(uid);
        journey.ClaimRacePrize();

        Assert.Equal(coins + prize, journey.Coins);
    }

    [Fact]
    public void Killed_at_any_moment_of_the_claim_the_game_pays_the_prize_once()
    {
        using Journey journey = Start(DayOfWeek.Monday);
        journey.JoinRace(Regatta);
        journey.Races.IncrementScores(Regatta, 200);
        PassTime(journey, Regatta, TimeSpan.FromMinutes(25));
        long coins = journey.Coins;

        // Each round lets the claim run one frame longer before the game is killed: 0 frames, then
        // 1, then 2. The loop ends when the server no longer holds the race, so the kill has
        // struck at each step up to the completed claim.
        for (int frames = 0; journey.RaceOnServer(Regatta) is not null; frames++)
        {
            // After a start the game has to learn the result from the server again. Claiming
            // before that would not test the claim.
            journey.WaitUntil(() => journey.Race(Regatta) is { IsFinished: true, RemoteDataLoaded: true }, "the result is known");
            journey.Races.ClaimRewardFor(journey.Race(Regatta));
            journey.Stage.Step(frames);
            journey.Kill();
            journey.Start();
            Settle(journey);
        }

        // However many rounds it took, the prize of 500 may have been added once.
        Assert.Equal(coins + 500, journey.Coins);
    }

    [Fact]
    public void A_prize_that_the_disk_refuses_is_still_due()
    {
        using Journey journey = Start(DayOfWeek.Monday);
        journey.AllowError("Error saving game");
        journey.AllowError("Game_Temp.bin");
        journey.JoinRace(Regatta);
        journey.Races.IncrementScores(Regatta, 200);
        PassTime(journey, Regatta, TimeSpan.FromMinutes(25));
        // A directory takes the name of the file that the save writes to, so writing fails until
        // the directory is deleted. The two errors allowed above are the ones this brings into the
        // log.
        string obstacle = Directory.CreateDirectory(LocalGameSave.GetTempFilename() + ".new").FullName;

        journey.Races.ClaimRewardFor(journey.Race(Regatta));
        journey.Run(3);
        // The server must keep the race while the prize could not be saved; otherwise a crash at
        // this point would lose the prize.
        Assert.NotNull(journey.RaceOnServer(Regatta));

        // With the obstacle gone, the restarted game can finish the claim, and the server lets the
        // race go.
        Directory.Delete(obstacle);
        journey.ClosePopups();
        journey.Restart();
        Settle(journey);
        Assert.Null(journey.RaceOnServer(Regatta));
    }

    [Fact]
    public void Killed_at_any_moment_of_the_join_the_game_pays_the_reward_for_joining_once()
    {
        using Journey journey = Start(DayOfWeek.Sunday);
        int boosters = CountBoosters();

        bool hasJoined = false;
        // As with the claim, each round gives the join one more frame before the kill. Whether the
        // server has the player is read right after the start, and that ends the loop.
        for (int frames = 0; !hasJoined; frames++)
        {
            RaceEvent race = journey.Race(Rush);
            // The callback hands out the reward for joining, so a kill can fall between the
            // server's yes and the reward.
            race.TryJoinRace((isJoined, _) => journey.Races.CollectEventInitialSetup(isJoined, race, closeAction: null));
            journey.Stage.Step(frames);
            journey.Kill();
            journey.Start();
            hasJoined = journey.RaceOnServer(Rush) is not null;
            Settle(journey);
        }

        // One more start gives a reward that was already paid the chance to be paid again; the
        // count may have grown by exactly one.
        journey.Restart();
        Settle(journey);
        Assert.Equal(boosters + 1, CountBoosters());

        int CountBoosters() => journey.Player.Inventory.GetBoosterAmount("lightningstrike");
    }

    [Fact]
    public void A_finished_rush_pays_nothing_while_its_standings_are_unknown()
    {
        using Journey journey = Start(DayOfWeek.Sunday);
        journey.JoinRace(Rush);
        long coins = journey.Coins;
        // No script is named, so the fault is not limited to one call, and the final standings
        // cannot arrive.
        journey.Faults.Always(Fault.Http500);
        journey.Restart(away: TimeSpan.FromMinutes(25));
        journey.ClosePopups();

        // The race may be shown, but without standings it can neither pay nor be settled: the
        // coins stay the same and the player stays joined.
        Assert.True(journey.Races.TryToShowRace(journey.Race(Rush), ShowMode.Immediate, RaceInfoOpeningReason.Start));
        journey.Run(1);
        journey.ClosePopups();

        Assert.Equal((coins, true), (journey.Coins, journey.Race(Rush).Joined));
    }

    /// <summary>The standings are open when the computer falls asleep, and there is no network when it wakes up.</summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(200, 200)]
    public void A_rush_is_settled_once_its_final_standings_have_come(int score, int prize)
    {
        using Journey journey = Start(DayOfWeek.Sunday);
        journey.JoinRace(Rush);
        // Both scores lead at first, which the check of the first place confirms. After 25 minutes
        // the rivals have passed 3 points but not 200, so the prize is 0 or 200.
        journey.Races.IncrementScores(Rush, score);
        journey.Run(1);
        Assert.Equal(1, journey.Race(Rush).GetOwnPlace());
        journey.TapRaceButton(Rush);
        journey.Run(2);
        long coins = journey.Coins;

        journey.GoOffline();
        journey.Sleep(TimeSpan.FromMinutes(25));
        // The standings on screen date from before the sleep and still show the player in front.
        // Closing them must not pay anything on that ground.
        journey.Tap("CloseButton");
        journey.ClosePopups();
        Assert.Equal(coins, journey.Coins);

        journey.GoOnline();
        journey.TapRaceButton(Rush);
        journey.Run(2);
        journey.ClosePopups();
        // In both cases the race is over for the player once the real result is in; only the
        // winner's coins have grown.
        Assert.Equal((coins + prize, false), (journey.Coins, journey.Race(Rush).Joined));
    }

    [Fact]
    public void An_idle_player_loses_and_can_race_again()
    {
        using Journey journey = Start(DayOfWeek.Wednesday, levelsWon: 47);
        journey.JoinRace(StreakRace);
        long coins = journey.Coins;

        // Six hours without a win let the rivals finish, so the race ends as a loss.
        PassTime(journey, StreakRace, TimeSpan.FromHours(6));
        OpenStartModal(journey);
        Assert.Equal("This race is over.", journey.Read("Race/Root/Over/Text"));
        journey.KeepPicture("race-panel-lost");
        journey.TapRaceButton(StreakRace);
        journey.Run(4);
        journey.KeepPicture("race-lost");
        // Starting again has to leave the old race first. When that fails, the player sees the
        // connection message, and the same button must work once the fault is gone.
        journey.Faults.Always(Fault.Http500, LeaveScript);
        journey.Tap("StartAgain");
        journey.WaitFor("OFFLINE_CONNECTION_PROBLEM");
        journey.Faults.Clear();
        journey.Tap("StartAgain");
        journey.AcceptRace();

        // A loss pays nothing, and the new race begins in the first stage.
        Assert.Equal((coins, "foodcarnival_stage1"), (journey.Coins, journey.RaceOnServer(StreakRace)?.StageId));
        Assert.True(journey.Race(StreakRace).IsEventActive);
    }

    [Fact]
    public void A_failed_join_keeps_no_screen_waiting_and_a_win_offline_goes_out_later()
    {
        using Journey journey = Start(DayOfWeek.Monday, levelsWon: 30);
        journey.Faults.Always(Fault.Http500, JoinScript);
        journey.TapRaceButton(Regatta);
        journey.Tap("ActionButton");
        // Waits for both the call and its failure; checking earlier would find no screen simply
        // because nothing had happened yet.
        journey.WaitUntil(
            () => journey.Faults.CountOf(JoinScript) > 0 && !journey.Race(Regatta).FetchingDataNow, "the join fails");
        journey.Run(1);
        // A competition screen that waited in the queue would pop up later for a race the player
        // is not in.
        Assert.False(journey.Modals.IsShowingOrQueued(ModalsType.RaceEventCompetition));

        OpenStartModal(journey);
        journey.Tap("Join/Action");
        journey.WaitFor("OFFLINE_CONNECTION_PROBLEM");
        journey.Faults.Clear();
        journey.Tap("Join/Action");
        journey.WaitFor("Race/Root/Ranks");

        journey.GoOffline();
        journey.WinLevels();
        // Offline, the win counts in the game while the server still has 0. It has to follow
        // without another win once the network is back.
        Assert.Equal((1, 0), ScoresOf(journey, Regatta));
        journey.GoOnline();
        journey.WaitUntil(() => ScoresOf(journey, Regatta) == (1, 1), "the score is sent", seconds: 90);

        int fetches = journey.Faults.CountOf(FetchScript);
        // A little over a minute holds exactly one of the regular fetches, so the earlier failures
        // have left no second timer running.
        journey.Run(61);
        Assert.Equal(fetches + 1, journey.Faults.CountOf(FetchScript));
    }

    [Fact]
    public void An_invitation_leaves_with_its_race_and_asks_the_server_for_nothing()
    {
        using Journey journey = Start(DayOfWeek.Monday, levelsWon: 30);
        OpenStartModal(journey);
        // The start panel stays open while the time of the Regatta runs out. The invitation has to
        // disappear by itself, and no join may have been sent.
        journey.MoveClock(TimeSpan.FromHours(47));
        journey.Run(1);

        Assert.False(journey.Sees("Join/Action"));
        Assert.Equal(0, journey.Faults.CountOf(JoinScript));
    }

    [Fact]
    public void Streak_rivals_sometimes_fall_back_and_all_stop_at_the_goal_within_the_bot_times()
    {
        using Journey journey = Start(DayOfWeek.Wednesday, levelsWon: 1);
        RaceEvent race = journey.Race(StreakRace);
        var stage = journey.Resolve<IConfig>().GetFromDictionary<RaceStageConfig>("foodcarnival_stage2");
        // Simulates 20 rivals on the server and samples each 200 times at steps of 300 seconds,
        // from 0 to 59,700 seconds.
        List<int[]> runs = journey.Server.Run(world => world.Population.Pick("rivals", 20)
            .Select((rival, number) => new RivalRun(rival, number % 4, race.RaceEventConfig, stage))
            .Select(static run => Enumerable.Range(0, 200).Select(step => run.ScoreAfter(step * 300).Score).ToArray())
            .ToList());

        Assert.All(runs, scores => Assert.Equal((0, 5), (scores[0], scores[^1])));
        // The whole-number division picks the last sample at or before the shortest allowed time.
        // With 7200 seconds it would be sample 24, and no rival may have 5 points there.
        Assert.DoesNotContain(runs, scores => scores[stage.MinBotTimeToReachGoalInSeconds / 300] == 5);
        // A run that differs from its sorted copy has dropped at some point. Of the 20 rivals at
        // least 5 must do so, but no more than 18, so falling back is neither rare nor the rule.
        Assert.InRange(runs.Count(static scores => !scores.Order().SequenceEqual(scores)), 5, 18);
    }

    /// <summary>
    /// The caller owns the journey and has to dispose of it. The log entry for a server error 500
    /// is allowed here for all tests, since several of them provoke it with faults.
    /// </summary>
    private static Journey Start(DayOfWeek day, int levelsWon = JourneyRaces.LevelsForRaces)
    {
        var journey = new Journey(JourneyRaces.StartOn(day, levelsWon));
        journey.AllowError("BC Manager failed 500");
        Settle(journey);
        return journey;
    }

    /// <summary>
    /// Signing in comes first, because popups can still appear until it is done.
    /// </summary>
    private static void Settle(Journey journey)
    {
        journey.WaitForSignIn();
        journey.ClosePopups();
    }

    /// <summary>Moves the clock, and fetches the standings as the next minute's fetch would.</summary>
    private static void PassTime(Journey journey, string uid, TimeSpan time)
    {
        journey.Run(1);
        journey.MoveClock(time);
        // The fetch is not awaited, so the game runs on afterwards to let the answer arrive.
        journey.Race(uid).TryFetchDataSilently();
        journey.Run(1);
    }

    /// <summary>
    /// Gives null while no cell holds a colour bomb, which callers use to wait for it.
    /// </summary>
    private static Cell? FindPinwheel(GameController board) =>
        board.Grid!.Cells.Find(cell => board.Grid.HasSpecAt(cell.Coords, TileSpeciality.ColorBomb));

    /// <summary>
    /// The popups go first because they would cover the level button, and the last step lets the
    /// race panel in the modal settle.
    /// </summary>
    private static void OpenStartModal(Journey journey)
    {
        journey.ClosePopups();
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.Run(1);
    }

    /// <summary>Closes the popups of other features until a race shows its result by itself.</summary>
    private static void WaitForResult(Journey journey) => journey.WaitUntil(
        () =>
        {
            // The condition drives the game itself: each check plays on for half a second and
            // closes at most one popup. The race's own modal is spared, since it holds the Claim
            // button that is awaited.
            journey.Run(0.5);

            // Only the close button lets the next popup follow.
            if (journey.Modals.CurrentActiveModal is { } popup and not RaceCompetitionModalController)
            {
                // There are three cases: a close button that works is tapped, one that is visible
                // but not ready yet is left for the next round, and a popup without one is hidden
                // directly.
                if (journey.CanTap("CloseButton"))
                    journey.Tap("CloseButton");
                else if (!journey.Sees("CloseButton"))
                    popup.Hide();
            }

            return journey.Sees("Standings/Claim");
        },
        "the result shows");

    /// <summary>
    /// The server's part is null when it holds no race for the player, so a match with (0, 0) also
    /// proves that the player is in a race.
    /// </summary>
    private static (int Here, int? OnServer) ScoresOf(Journey journey, string uid) =>
        (journey.Race(uid).GetOwnScore(), journey.RaceOnServer(uid)?.Score);
}
