using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>
/// Sent when a booster is spent. <c>Arg0</c> is its id, <c>Arg1</c> the level, and <c>Arg2</c> "level" or "prelevel".
/// </summary>
[PooledMessage]
public sealed class BoosterSpentEvent : Message<string, string, string>;
