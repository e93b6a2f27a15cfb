using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when a level is won. <c>Arg0</c> is the number of times it has been played.</summary>
[PooledMessage]
public sealed class LevelWonEvent : Message<int>;
