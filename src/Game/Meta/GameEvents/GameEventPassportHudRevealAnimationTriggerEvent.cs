using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>
/// Sent to reveal a won event in the passport. <c>Arg0</c> is its uid, <c>Arg1</c> the action to run afterwards.
/// </summary>
[PooledMessage]
public sealed class GameEventPassportHudRevealAnimationTriggerEvent : Message<string, Action>;
