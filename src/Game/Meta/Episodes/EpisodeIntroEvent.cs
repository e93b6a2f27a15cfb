using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The introduction of an episode begins.</summary>
[PooledMessage]
public sealed class EpisodeIntroEvent : Message;
