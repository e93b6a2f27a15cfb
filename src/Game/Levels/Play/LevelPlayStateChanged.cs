using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>The play of a level has changed something that is worth saving.</summary>
[PooledMessage]
public sealed class LevelPlayStateChanged : Message;
