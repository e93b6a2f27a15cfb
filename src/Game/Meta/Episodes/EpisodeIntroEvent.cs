using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when the introduction of an episode begins.</summary>
[PooledMessage]
public sealed class EpisodeIntroEvent : Message;
