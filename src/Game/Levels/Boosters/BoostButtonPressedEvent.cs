using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when a booster button is pressed and waits for a target cell.</summary>
[PooledMessage]
public sealed class BoostButtonPressedEvent : Message;
