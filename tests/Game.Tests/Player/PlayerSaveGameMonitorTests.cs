using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Player;

namespace Tilewind.Tests.Player;

public class PlayerSaveGameMonitorTests
{
    [Fact]
    public void WhatCountsIsSavedAtOnceUntilTheGameEnds()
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
        monitor.InitializeByContext(context);

        dispatcher.TriggerEvent(dispatcher.GetMessage<LevelPlayStateChanged>());
        dispatcher.TriggerEvent(dispatcher.GetMessage<GameEventRewardCollected>());
        Assert.Equal([false, true], player.Saves);

        context.Releaser.ReleaseContext();
        dispatcher.TriggerEvent(dispatcher.GetMessage<LevelPlayStateChanged>());
        Assert.Equal(2, player.Saves.Count);
    }
}
