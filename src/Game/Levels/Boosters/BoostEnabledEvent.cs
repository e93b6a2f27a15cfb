using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the player selects a booster.</summary>
[PooledMessage]
public sealed class BoostEnabledEvent : Message;
