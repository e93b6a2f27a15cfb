/*
 * Checks how the running game takes a return from the background, two restarts in a row, quitting
 * and an error in the log. The tests get a game from `Start`, which comes back when the map is
 * open, then cause the event and step the stage until its effects are in. The listeners count in
 * two fields what they hear during those steps.
 */
using Engine.Devices;
using Engine.Loop;
using Engine.Storage;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Backend;
using Tilewind.Config.Loading;
using Tilewind.Core.Bus;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

// The game runs inside each test method: the test runner would wait for tasks that outlive one of the class.
public sealed class GameRootTests : IGameMessageListener
{
    /// <summary>
    /// The test runner makes a new object for each case, so both counters begin at zero.
    /// </summary>
    private int _configRequests;
    private int _timerResets;

    void IGameMessageListener.OnMessage(IGameMessage message) => _configRequests++;

    /// <summary>After half an hour the servers are asked what is new.</summary>
    [Theory]
    [InlineData(10, 0, 1)]
    [InlineData(1799, 0, 1)]
    [InlineData(1800, 1, 0)]
    public void A_return_brings_the_game_up_to_date(double awaySeconds, int configRequests, int timerResets)
    {
        using GameRun game = Start();
        GameMessengerBus.Subscribe<ConfigMessage>(this);
        game.Resolve<IEventDispatcher>().AddListener<GetAllMessagesTimerResetEvent>(OnTimerReset);

        AppEvents.SetPaused(true);
        // The clock is moved between pause and return, so nobody waits. 1799 seconds just reset
        // the message timer, while 1800 is the first absence that asks for the config instead.
        game.Stage.Clock.Advance(TimeSpan.FromSeconds(awaySeconds));
        AppEvents.SetPaused(false);
        game.Stage.Run(1);

        Assert.Equal((configRequests, timerResets), (_configRequests, _timerResets));
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void One_restart_is_enough()
    {
        using GameRun game = Start();
        game.Root.Restart(logout: false);
        // No step lies between the two calls, so the second meets a restart under way. It is
        // refused with the one error that is expected below.
        game.Root.Restart(logout: false);
        game.Stage.Step();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        Assert.Contains("while game is restarting", Assert.Single(game.Stage.Errors));
    }

    [Fact]
    public void Quitting_ends_all_services()
    {
        using GameRun game = Start();
        AppEvents.Quitting.Raise();
        game.Stage.Step(5);
        Assert.Empty(game.Stage.Errors);
    }

    /// <summary>Both reports name the line and the code that wrote it.</summary>
    [Fact]
    public void Errors_in_the_log_are_reported()
    {
        using GameRun game = Start();
        // Written in this method on purpose, as the reports must name it as the source and leave
        // out the log's own class.
        EngineLog.Error("the bridge is out");
        game.Stage.Step(5);
        foreach (string name in new[] { "Bugsnag", "Crashlytics" })
        {
            string report = File.ReadAllText(Path.Combine(GameFolders.Data, "Logs", name + ".log"));
            Assert.Contains("the bridge is out", report);
            Assert.Contains(nameof(Errors_in_the_log_are_reported), report);
            Assert.DoesNotContain("EngineLog", report);

            // The backend's password follows from it.
            Assert.DoesNotContain(MultiDevice.GetUserId(), report);
        }
    }

    private static GameRun Start()
    {
        // The caller owns the game and has to dispose of it.
        var game = new GameRun();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        return game;
    }

    private void OnTimerReset(GetAllMessagesTimerResetEvent message) => _timerResets++;
}
