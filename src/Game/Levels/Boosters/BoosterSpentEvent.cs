using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>A booster was spent; brings its id, the level, and "level" or "prelevel".</summary>
[PooledMessage]
public sealed class BoosterSpentEvent : Message<string, string, string>;
