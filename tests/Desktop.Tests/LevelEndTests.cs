using Engine.Testing;
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class LevelEndTests
{
    private const string LevelUid = "level1";

    private static readonly LevelOutcome[] s_lateEnds = [LevelOutcome.Lose, LevelOutcome.Win, LevelOutcome.Exit];

    /// <summary>What an end changes: lives, wins and losses in a row, stage, attempts, coins, and what the map is told.</summary>
    [Theory]
    [InlineData(LevelOutcome.Win, true, "0 1 0 1 0 True Win")]
    [InlineData(LevelOutcome.Win, false, "0 1 0 1 0 True Win")]
    [InlineData(LevelOutcome.OutOfMoves, true, "-1 0 1 0 1 False OutOfMoves")]
    [InlineData(LevelOutcome.Lose, true, "-1 0 1 0 1 False Lose")]
    [InlineData(LevelOutcome.ShuffleFailed, true, "0 0 0 0 0 False ShuffleFailed")]
    [InlineData(LevelOutcome.Exit, true, "-1 0 1 0 1 False Exit")]
    [InlineData(LevelOutcome.ExitWithoutPlaying, false, "0 0 0 0 0 False ExitWithoutPlaying")]
    public void Every_end_counts_once_whatever_comes_after_it(LevelOutcome outcome, bool isMoved, string expected)
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        ILivesManager lives = game.Resolve<ILivesManager>();
        IPlayer player = game.Resolve<IPlayerManager>().Player!;
        LevelState state = game.Resolve<ILocationManager>().MainProgressionLocation.GetLevelState(LevelUid)!;
        int livesBefore = lives.NumberOfLives;
        long coinsBefore = Coins(game);
        OpenLevel(game, state);

        IEventDispatcher messages = game.Resolve<IEventDispatcher>();
        if (isMoved)
        {
            RemainingMovesChanged moved = new();
            moved.Set(1);
            messages.TriggerEvent(moved);
            messages.TriggerEvent(moved);
            Assert.Equal(livesBefore - 1, lives.NumberOfLives);
        }

        End(messages, outcome);
        foreach (LevelOutcome late in s_lateEnds)
            End(messages, late);

        string change = string.Join(
            ' ',
            lives.NumberOfLives - livesBefore,
            player.WinStreak,
            lives.LossStreak,
            state.Stage,
            state.NumTimesPlayed?[state.Stage] ?? 0,
            Coins(game) > coinsBefore,
            PlayerProfileLocal.GetLastLevelPlayedData().LevelOutcome);
        Assert.Equal(expected, change);
        game.Stage.Run(3);
        Assert.Empty(game.Stage.Errors);
    }

    private static long Coins(GameRun game) => game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular");

    private static void OpenLevel(GameRun game, LevelState state)
    {
        ProgressionLevelConfig row = game.Resolve<IConfig>().Get<ProgressionLevelConfig>()![LevelUid];
        var load = new LoadLevelAsyncCommand(new LevelRemoteData(row, state, isSideMapLevel: false));
        game.Resolve<IScreensBuilder>().ShowScreen(ScreenType.LevelScreen, load, ScreenType.None);
        Assert.True(game.WaitForScreen(ScreenType.LevelScreen));
        game.Stage.Run(3);
    }

    private static void End(IEventDispatcher messages, LevelOutcome outcome)
    {
        if (outcome == LevelOutcome.Win)
        {
            LevelResultPredicted predicted = new();
            predicted.Set(outcome);
            messages.TriggerEvent(predicted);
        }

        messages.TriggerEvent(new LevelEndedEvent { LevelOutcome = outcome });
    }
}
