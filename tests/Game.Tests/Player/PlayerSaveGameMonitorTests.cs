/*
 * Checks which messages make the monitor ask for a save and whether that save is forced. A
 * FakePlayer takes the place of the player manager and lists the requests, while a real dispatcher
 * carries the messages. The monitor is registered and then initialised by hand, and releasing the
 * context has to end its listening.
 */
using Engine.Devices;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Levels.Play;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Store;
using Tilewind.Player;

namespace Tilewind.Tests.Player;

public class PlayerSaveGameMonitorTests
{
    [Fact]
    public void What_counts_is_saved_at_once_until_the_game_ends()
    {
        using TestStage stage = new();
        var player = new FakePlayer();
        using var dispatcher = new MessageDispatcher();
        var monitor = new PlayerSaveGameMonitor();
        IncrementalContext context = new();
        context.AddServiceToRegister<IPlayerManager>(player);
        context.AddServiceToRegister<IEventDispatcher>(dispatcher);
        context.AddServiceToRegister(monitor);
        context.RegisterContext();
        // Only after RegisterContext, since the monitor takes the player manager and the
        // dispatcher from the context.
        monitor.InitializeByContext(context);

        dispatcher.TriggerEvent(dispatcher.GetMessage<LevelPlayStateChanged>());
        dispatcher.TriggerEvent(dispatcher.GetMessage<LevelEndedEvent>());
        dispatcher.TriggerEvent(dispatcher.GetMessage<LeaderboardMadeDirty>());
        dispatcher.TriggerEvent(dispatcher.GetMessage<GameEventRewardCollected>());
        BuySomething(dispatcher, success: false);
        // The level messages ask for a normal save, the leaderboard and reward ones for a forced
        // save. The failed purchase adds no entry.
        Assert.Equal([false, false, true, true], player.Saves);
        BuySomething(dispatcher, success: true);
        Assert.Equal([false, false, true, true, true], player.Saves);

        context.Releaser.ReleaseContext();
        // The same message asked for a save before; after the release the count stays at 5.
        dispatcher.TriggerEvent(dispatcher.GetMessage<LevelPlayStateChanged>());
        Assert.Equal(5, player.Saves.Count);
    }

    /// <summary>
    /// Sends a purchase that differs only in its success flag, so the flag alone decides whether a
    /// save follows.
    /// </summary>
    private static void BuySomething(MessageDispatcher dispatcher, bool success)
    {
        IapPurchasedEvent message = dispatcher.GetMessage<IapPurchasedEvent>();
        message.Set(new IapPurchaseData(new StoreProduct("coins", "coins"), success, 1.99));
        dispatcher.TriggerEvent(message);
    }
}
