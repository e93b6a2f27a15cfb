/*
 * Creates the message pools when the dispatcher is constructed. GetMessage throws for a class
 * without a pool, so a class that senders take that way must be registered first; one that is only
 * triggered needs no pool, because the release skips it.
 */
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Tutorials;
using Tilewind.Services.Analytics;

namespace Tilewind.App.Messages;

public sealed partial class MessageDispatcher
{
    /// <summary>Every message class that senders take from a pool.</summary>
    private void RegisterAllMessages()
    {
        Register<BoosterUsedEvent>();
        Register<EndTurnEvent>();
        Register<EpisodeIntroCompleteEvent>();
        Register<EpisodeIntroEvent>();
        Register<EpisodeShowHudEvent>();
        Register<EpisodeTaskCompletedEvent>();
        Register<LeanplumVariablesChangedEvent>();
        Register<PowerupCreatedEvent>();
        Register<SuperBoostProgressSetterEvent>();
        Register<SuperBoostReadyEvent>();
        Register<TileCollectedEvent>();
    }
}
