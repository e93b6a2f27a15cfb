/*
 * Checks when a level result gives the player a star. The EpisodeTaskManager is never called
 * directly: it is registered in the context, and the test sends a LevelResultPredicted message
 * through a real dispatcher and reads the star count of the FakePlayer.
 */
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Levels;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Episodes;
using Tilewind.Player;
using Tilewind.Tests.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Meta;

public sealed class EpisodeTaskManagerTests
{
    /// <summary>
    /// The first row is the one that pays: a win on the main level screen with stage 0 reached.
    /// Changing one thing at a time, to stage 1, the side map or a loss, brings the count back to
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(LevelOutcome.Win, ScreenType.LevelScreen, 0, 1)]
    [InlineData(LevelOutcome.Win, ScreenType.LevelScreen, 1, 0)]
    [InlineData(LevelOutcome.Win, ScreenType.SideMapLevelScreen, 0, 0)]
    [InlineData(LevelOutcome.Lose, ScreenType.LevelScreen, 0, 0)]
    public void A_won_stage_earns_a_star(LevelOutcome outcome, ScreenType screen, int reachedStage, int stars)
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        var player = new FakePlayer();
        var context = new EngineContext();
        context.AddServiceToRegister<IPlayerManager>(player);
        context.AddServiceToRegister<IEventDispatcher>(dispatcher);
        context.AddServiceToRegister(StandIn.For<ILocationManager>(reachedStage));
        context.AddServiceToRegister(StandIn.For<IAccountManager>(new Profile()));
        context.AddServiceToRegister(StandIn.For<IConfig>());
        context.AddServiceToRegister<IEpisodeTaskManager>(new EpisodeTaskManager());
        // Registration has to come before the message is sent, since the manager hears of the
        // result through the dispatcher in this context.
        context.RegisterContext(null);

        // The message is taken from the dispatcher and filled completely before it is triggered,
        // as the star count is read straight afterwards.
        LevelResultPredicted message = dispatcher.GetMessage<LevelResultPredicted>();
        message.Set(outcome);
        message.ScreenType = screen;
        message.level = StandIn.For<ILevel>();
        dispatcher.TriggerEvent(message);
        Assert.Equal(stars, player.StarCount);
    }
}
