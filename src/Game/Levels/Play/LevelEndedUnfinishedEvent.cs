using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when the player leaves a level unfinished. <c>Arg0</c> is the level's uid, <c>Arg1</c> the outcome.</summary>
[PooledMessage]
public sealed class LevelEndedUnfinishedEvent : Message<string, LevelOutcome>;
