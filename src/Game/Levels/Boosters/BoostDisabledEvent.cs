using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the player deselects a booster.</summary>
[PooledMessage]
public sealed class BoostDisabledEvent : Message;
