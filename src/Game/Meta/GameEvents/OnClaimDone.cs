using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Sent when the player has seen an event's reward.</summary>
[PooledMessage]
public sealed class OnClaimDone : Message<GameEventBase>;
