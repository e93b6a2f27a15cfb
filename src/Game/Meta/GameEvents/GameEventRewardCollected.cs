using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>The reward of an event is in the wallet.</summary>
[PooledMessage]
public sealed class GameEventRewardCollected : Message<GameEventBase>;
