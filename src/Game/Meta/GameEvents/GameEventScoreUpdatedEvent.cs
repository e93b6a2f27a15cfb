using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Sent when an event's score changes. <c>Arg0</c> is the event, <c>Arg1</c> the new score.</summary>
[PooledMessage]
public sealed class GameEventScoreUpdatedEvent : Message<GameEventBase, int>;
