/*
 * Runs the whole game on a test stage to check work done in the background: the repeated look for
 * new configuration and the command queue. The tests wait for the episode screen first, so that
 * starting up is over before they change settings or count anything. Web requests and errors are
 * read from the stage, and configuration messages are counted by the test class itself, which
 * subscribes as a listener.
 */
using System.IO.Compression;
using System.Text;
using Tilewind.App.AsyncCommands;
using Tilewind.App.Commands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Config.Loading;
using Tilewind.Core.Bus;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public sealed class BackgroundCommandTests : IGameMessageListener
{
    private const string Levels = "FBProgressionLevelConfig";

    /// <summary>
    /// Starts at zero for every row, as xUnit creates a new instance for each test case.
    /// </summary>
    private int _deliveries;

    void IGameMessageListener.OnMessage(IGameMessage message) => _deliveries++;

    [Theory]
    [InlineData("newer", 1)]
    [InlineData(null, 0)]
    public void Only_changed_configuration_is_fetched_while_the_game_runs(string? hash, int deliveries)
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        GameMessengerBus.Subscribe<ConfigMessage>(this);
        // A null row stands for an unchanged manifest: it takes the hash that the running game
        // already has.
        hash ??= game.Resolve<IConfigsLoader>().GetManifestConfigInfo(Levels)!.Hash;
        GameConstants.ConfigsCacheUrlSetting.Value = "https://configuration/";
        game.Stage.Web.Answer("configuration/manifests/", Pack($$"""{ "{{Levels}}": { "hash": "{{hash}}" } }"""));

        // The look is due between 115 and 125, so the first run must stay silent and the next one
        // make a single request. That request is made for both rows; only a different hash leads
        // to a message.
        game.Stage.Run(115);
        Assert.Empty(game.Stage.Web.Requests);
        game.Stage.Run(10);
        Assert.Single(game.Stage.Web.Requests);
        Assert.Equal(deliveries, _deliveries);
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void A_configuration_host_out_of_reach_is_no_error()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        // No answer is prepared for this address, so the request fails. It must still be made, but
        // without an error.
        GameConstants.ConfigsCacheUrlSetting.Value = "https://configuration/";

        game.Stage.Run(125);
        Assert.Single(game.Stage.Web.Requests);
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void A_broken_command_holds_up_nobody()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        var queue = game.Resolve<IAsyncCommandManager>();
        var lost = new Work();
        var forced = new Work();
        queue.Pause();
        // Pushed during the pause without the override, so it is dropped and not kept for later;
        // it is still unfinished after Resume.
        queue.PushCmd(lost);
        queue.PushCmd(new Work { IsBroken = true }, ignorePauseCheck: true);
        queue.PushCmd(forced, ignorePauseCheck: true);
        game.Stage.Step(5);
        // Ignoring the pause only lets a command into the queue; it does not run until Resume.
        Assert.False(forced.IsFinished());

        queue.Resume();
        game.Stage.Step(10);
        // The broken command was queued ahead of this one. Its exception is logged as the only
        // error and the queue moves on.
        Assert.True(forced.IsFinished());
        Assert.False(lost.IsFinished());
        Assert.Contains("no power", Assert.Single(game.Stage.Errors));
    }

    private static byte[] Pack(string text)
    {
        using var packed = new MemoryStream();
        // The inner using closes the compressor before ToArray, since the last bytes are written
        // only on closing. ToArray still works although that closes the memory stream too.
        using (var zip = new ZLibStream(packed, CompressionMode.Compress))
            zip.Write(Encoding.UTF8.GetBytes(text));

        return packed.ToArray();
    }

    private sealed class Work : CommandBase
    {
        public bool IsBroken { get; init; }

        /// <summary>
        /// Finishes at once with success, or throws before the status is assigned.
        /// </summary>
        protected override void CommandExecutionStart(IContext context) =>
            CurrentStatus = IsBroken ? throw new InvalidOperationException("no power") : CommandStatus.Success;
    }
}
