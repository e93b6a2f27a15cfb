using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>Sent when the first move of a level is made.</summary>
[PooledMessage]
public sealed class FirstLevelMoveEvent : Message;
