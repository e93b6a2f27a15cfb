using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The episode screen may show its buttons again.</summary>
[PooledMessage]
public sealed class EpisodeShowHudEvent : Message;
