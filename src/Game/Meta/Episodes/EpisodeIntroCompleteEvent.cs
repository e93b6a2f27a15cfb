using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when the introduction of an episode has ended.</summary>
[PooledMessage]
public sealed class EpisodeIntroCompleteEvent : Message;
