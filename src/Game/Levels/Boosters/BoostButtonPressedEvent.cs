using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>A booster button waits for a cell of the board.</summary>
[PooledMessage]
public sealed class BoostButtonPressedEvent : Message;
