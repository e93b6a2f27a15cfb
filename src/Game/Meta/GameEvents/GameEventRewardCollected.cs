using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Sent when an event's reward has been added to the wallet.</summary>
[PooledMessage]
public sealed class GameEventRewardCollected : Message<GameEventBase>;
