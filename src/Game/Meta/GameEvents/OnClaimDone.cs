using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Sent when the claim of an event has ended.</summary>
/// <remarks>Without a reward that is at once. With one, only competitions send it, once everything has been shown.</remarks>
[PooledMessage]
public sealed class OnClaimDone : Message<GameEventBase>;
