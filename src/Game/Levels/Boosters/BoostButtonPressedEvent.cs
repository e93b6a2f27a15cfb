using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>A booster button waits for a cell of the board.</summary>
public sealed class BoostButtonPressedEvent : Message;
