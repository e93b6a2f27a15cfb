using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>The player has taken up a booster.</summary>
[PooledMessage]
public sealed class BoostEnabledEvent : Message;
