using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>An event has another score, which this brings.</summary>
[PooledMessage]
public sealed class GameEventScoreUpdatedEvent : Message<GameEventBase, int>;
