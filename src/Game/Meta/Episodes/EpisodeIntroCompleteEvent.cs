using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The introduction of an episode has ended.</summary>
[PooledMessage]
public sealed class EpisodeIntroCompleteEvent : Message;
