using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the player touches outside the board instead of using the selected booster.</summary>
[PooledMessage]
public sealed class BoosterInputCancelled : Message;
