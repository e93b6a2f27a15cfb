using Tilewind.Meta.Episodes;

namespace Tilewind.App.Messages;

public sealed partial class MessageDispatcher
{
    /// <summary>Every message class that senders take from a pool.</summary>
    private void RegisterAllMessages()
    {
        Register<EpisodeIntroCompleteEvent>();
        Register<EpisodeIntroEvent>();
        Register<EpisodeShowHudEvent>();
        Register<EpisodeTaskCompletedEvent>();
    }
}
