using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>The player touched beside the board instead of using the booster.</summary>
[PooledMessage]
public sealed class BoosterInputCancelled : Message;
