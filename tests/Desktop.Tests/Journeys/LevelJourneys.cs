/*
 * Plays whole levels and checks what they leave behind: unlocked levels, coins, lives, boosters
 * and streaks. Each test prepares a save through JourneyStart, wins, loses or leaves levels, and
 * compares the result with exact sums or names. Some kill or restart the game in between to prove
 * that the state was stored or grew while away. Two tests look at the tools themselves: equal
 * seeds must give equal boards, and a tap on something covered must fail with a useful message.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class LevelJourneys
{
    /// <summary>
    /// Kill ends the game without the orderly Quit, so the win must already be on disk. The coins
    /// must also exceed the starting 40, since equal amounts alone would not prove a reward.
    /// </summary>
    [Fact]
    public void A_won_level_is_kept_when_the_program_dies()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11, Coins = 40 });
        journey.WinLevels();
        long coins = journey.Coins;
        journey.KeepPicture("map-after-win");

        journey.Kill();
        journey.Start();

        Assert.True(coins > 40);
        Assert.Equal((coins, "level13"), (journey.Coins, NextLevel(journey)));
    }

    /// <summary>The map has its green button where the screen before has "Continue".</summary>
    [Theory]
    [InlineData(0.3)]
    [InlineData(0.7)]
    public void A_double_tap_after_a_win_opens_only_the_map(double pause)
    {
        // The two pauses place the second tap at different moments of the change from result
        // screen to map.
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.OpenLevel();
        journey.Win();
        journey.WaitUntil(() => journey.CanTap("PLAY_NEXT"), "the level's result shows", JourneyLevels.EndingSeconds);
        // The spot is fixed before the first tap; looking the button up again would fail or follow
        // it once the screen changes.
        UiRect button = Sight.Named("PLAY_NEXT").First();
        Vector2 place = button.ToScreen(button.Rect.Center);

        journey.TapAt(place);
        journey.Run(pause);
        journey.TapAt(place);
        journey.WaitForScreen(ScreenType.Map);
        journey.WaitUntil(() => journey.Game.IsFlowOver, "the rewards have landed");

        // Hiding modals count too, so a start modal that opened briefly and is on its way out
        // still fails the test.
        Assert.False(journey.Modals.IsShowingModal(ModalsType.LevelStart, includingHidingModals: true));
    }

    /// <summary>
    /// The loss takes the lives from 5 to 4, and an hour away must be enough to bring one back.
    /// </summary>
    [Fact]
    public void A_lost_life_comes_back_while_the_game_is_closed()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.LoseLevel();
        Assert.Equal(4, journey.Resolve<ILivesManager>().NumberOfLives);

        journey.Restart(away: TimeSpan.FromHours(1));
        journey.WaitUntil(() => journey.Resolve<ILivesManager>().NumberOfLives == 5, "the life is back");
    }

    /// <summary>
    /// Follows a full streak through one attempt. It adds two moves at the start, is named both
    /// when leaving and when out of moves, and is gone on the retry.
    /// </summary>
    [Fact]
    public void A_full_streak_brings_two_moves_and_is_named_wherever_it_is_at_stake()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 40, Save = FillStreak });
        journey.OpenLevel();
        journey.Run(1);
        GameController board = journey.WaitForBoard();
        var lives = journey.Resolve<ILivesManager>();
        Assert.Equal((board.Level!.TurnsLimit + 2, 5), (board.RemainingMoves, lives.NumberOfLives));
        // The streak helps through moves and the disco ball only; the assist setting must keep its
        // original value.
        Assert.Equal(AssistParams.OriginalAimAtWinningLevel, AssistParams.AimAtWinningLevel);
        Assert.True(board.Settings.IsSuperDiscoBallActive);

        journey.Swap();
        journey.WaitForBoard();
        // The life is charged at the first move, not on entering: the swap takes the moves from
        // limit + 2 to limit + 1 and the lives from 5 to 4.
        Assert.Equal((board.Level.TurnsLimit + 1, 4), (board.RemainingMoves, lives.NumberOfLives));
        journey.Tap("Menu");
        journey.Tap("ExitMenu/Leave");
        journey.KeepPicture("leave-full-streak");
        Assert.True(journey.Sees("Stakes/SuperDiscoBall") && journey.Sees("Stakes/DeduriPerks"));
        journey.Tap("LoseLife/Continue");
        journey.Run(1);

        journey.Lose();
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        journey.Tap("OutOfMovesPanel/CloseButton", times: 2);
        journey.KeepPicture("out-of-moves-full-streak");
        Assert.True(journey.Sees("OOM_SUPER_PINWHEEL") && journey.Sees("OOM_GIFTS"));

        journey.DismissUntil(ModalsType.LevelStart);
        journey.Tap("StartLevelModal/Play");
        // The retry builds a new board, so the variable must be replaced before the limits are
        // compared.
        board = journey.WaitForBoard();
        Assert.Equal((board.Level!.TurnsLimit, false), (board.RemainingMoves, board.Settings.IsSuperDiscoBallActive));
    }

    /// <summary>
    /// Two purchases cost 900 and then 1500, and each attempt starts again at 900. After the lost
    /// attempt 7600 coins remain, with one life and one bomb gone. The won attempt ends at 5220
    /// including its 20 coins reward; it costs a bomb but no life and resets the loss streak.
    /// </summary>
    [Fact]
    public void Each_attempt_costs_a_life_its_boosters_and_moves_from_the_first_price_on()
    {
        const string bomb = "bomb";
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 62,
            Lives = 7,
            Coins = 10_000,
            Save = static player => player.Inventory!.Boosters![bomb] = 5,
        });
        journey.EnterLevel(bomb);
        BuyMovesTwice();
        RunOut();
        journey.DismissUntil(ModalsType.LevelStart);
        Assert.Equal((6, 10_000 - 900 - 1500, 4, 1), CountUp());

        journey.Tap($"StartLevelModal/{bomb}");
        journey.Tap("StartLevelModal/Play");
        BuyMovesTwice();
        journey.Win();
        journey.LeaveLevel();
        Assert.Equal((6, 10_000 - (2 * (900 + 1500)) + 20, 3, 0), CountUp());

        // A win without purchases adds 20 coins and leaves lives and bombs alone, while both win
        // streaks reach 2.
        journey.WinLevels();
        Assert.Equal((2, 2), (journey.Player.ButlerStreak, journey.Resolve<SdbManager>().CurrentWinCount));
        Assert.Equal((6, 10_000 - (2 * (900 + 1500)) + 40, 3, 0), CountUp());

        void BuyMovesTwice()
        {
            for (int purchase = 0; purchase < 2; purchase++)
            {
                RunOut();
                journey.Tap("ActionButton");
                // One move was left when the panel was forced and five are bought, so six proves
                // that the purchase adds to the rest.
                Assert.Equal(1 + 5, journey.WaitForBoard().RemainingMoves);
            }
        }

        // A real last move can win with the boosters that come with bought moves.
        void RunOut()
        {
            // Leaves one move unused and forces the panel, so the level is never decided by a real
            // move.
            journey.WaitForBoard().DebugSetOneMoveLeft();
            journey.Run(0.5);
            JourneyLevels.FindController(journey).Forcing.ShowOutOfMoves();
            journey.WaitForModal(ModalsType.LevelOutOfMoves);
        }

        (int Lives, long Coins, int Bombs, int LossStreak) CountUp() => (
            journey.Resolve<ILivesManager>().NumberOfLives,
            journey.Coins,
            journey.Player.Inventory.GetBoosterAmount(bomb),
            journey.Player.LossStreak);
    }

    /// <summary>
    /// Both buttons must put their text on a canvas without a camera, with its right edge inside
    /// the screen even when the button sits near the border.
    /// </summary>
    [Theory]
    [InlineData("BoosterItem-reshuffle")]
    [InlineData("SuperBoostPanel")]
    public void A_locked_booster_names_its_level_on_the_screen(string button)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.OpenLevel();

        UiRect locked = Sight.Named(button).First();
        journey.TapAt(locked.ToScreen(locked.Rect.Center));
        journey.Run(0.5);
        journey.KeepPicture($"locked-{button}");

        Assert.Null(journey.WaitFor<DynamicFloatingTextEffect>().SceneObject.GetInParents<UiCanvas>()!.Camera);
        UiRect text = Sight.Named("LEVEL_UNLOCK_BASE").First();
        Assert.InRange(text.ToScreen(text.Rect.Max).X, 0, GameScreen.Width);
    }

    /// <summary>
    /// Compares two separate journeys, so any randomness that doesn't come from the seed shows up
    /// as a difference.
    /// </summary>
    [Fact]
    public void The_same_seed_deals_and_plays_the_same_board() =>
        Assert.Equal(BoardAfterThreeMoves(), BoardAfterThreeMoves());

    /// <summary>
    /// A tap on a covered target must throw instead of passing through, and the message has to name
    /// what lies on top and the open modal.
    /// </summary>
    [Fact]
    public void A_tap_on_something_covered_fails_and_names_the_cover()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.OpenLevel();
        journey.Lose();
        journey.WaitForModal(ModalsType.LevelOutOfMoves);

        var failure = Assert.Throws<JourneyException>(() => journey.Tap("LEVEL_MOVES"));
        Assert.Contains("on top lies", failure.Message);
        Assert.Contains("Top modal: OutOfMovesController", failure.Message);
    }

    /// <summary>
    /// Sets both butler streaks to 5 and the disco ball wins to 3. The introduction is marked as
    /// shown and the last shown score equals the count, leaving no introduction or progress still
    /// to present.
    /// </summary>
    private static void FillStreak(PBPlayer player)
    {
        player.Stats ??= new PBStats();
        player.Stats.ButlerStreak = player.Stats.ButlerWinStreak = 5;
        player.SdbState =
            new SdbState { IntroductionAlreadyShown = true, SdbEnabled = true, CurrentWinCount = 3, LastShownScore = 3 };
    }

    /// <summary>
    /// Gives the level after those won: 11 wins lead to "level12", one more to "level13".
    /// </summary>
    private static string NextLevel(Journey journey) =>
        journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel();

    /// <summary>
    /// Builds a fresh game with a fixed seed and waits four seconds after each swap, so falling
    /// tiles don't blur the result. A cell without a tile adds an empty entry, which keeps the
    /// positions comparable.
    /// </summary>
    private static string BoardAfterThreeMoves()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 20, Seed = 7 });
        journey.OpenLevel();
        for (int move = 0; move < 3; move++)
        {
            journey.Swap();
            journey.Run(4);
        }

        return string.Join(' ', journey.WaitForBoard().Grid!.Cells.Select(static cell => cell.Tile?.Kind));
    }
}
