using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>The player has seen the reward of an event.</summary>
[PooledMessage]
public sealed class OnClaimDone : Message<GameEventBase>;
