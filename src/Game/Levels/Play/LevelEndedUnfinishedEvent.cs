using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>The player left a level; brings its id and how it ended.</summary>
[PooledMessage]
public sealed class LevelEndedUnfinishedEvent : Message<string, LevelOutcome>;
