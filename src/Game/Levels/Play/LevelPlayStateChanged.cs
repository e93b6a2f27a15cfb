using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when play has changed something that should be saved.</summary>
[PooledMessage]
public sealed class LevelPlayStateChanged : Message;
