using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Shows a won event in the passport; brings its id and what follows.</summary>
[PooledMessage]
public sealed class GameEventPassportHudRevealAnimationTriggerEvent : Message<string, Action>;
