using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>The first move of a level was made.</summary>
[PooledMessage]
public sealed class FirstLevelMoveEvent : Message;
