using Tilewind.Match3.Simulation.Actions;
using Tilewind.Meta.Episodes;

namespace Tilewind.App.Messages;

public sealed partial class MessageDispatcher
{
    /// <summary>Every message class that senders take from a pool.</summary>
    private void RegisterAllMessages()
    {
        Register<BoosterUsedEvent>();
        Register<EpisodeIntroCompleteEvent>();
        Register<EpisodeIntroEvent>();
        Register<EpisodeShowHudEvent>();
        Register<EpisodeTaskCompletedEvent>();
        Register<PowerupCreatedEvent>();
    }
}
