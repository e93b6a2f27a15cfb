using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when play begins. <c>Arg0</c> is the level's uid, <c>Arg1</c> its stage.</summary>
[PooledMessage]
public sealed class LevelStarted : Message<string, int>;
