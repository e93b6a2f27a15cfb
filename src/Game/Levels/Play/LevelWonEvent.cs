using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>A level was won; brings how often it has been played.</summary>
[PooledMessage]
public sealed class LevelWonEvent : Message<int>;
