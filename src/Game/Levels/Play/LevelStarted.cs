using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Play of a level begins; brings its id and stage.</summary>
[PooledMessage]
public sealed class LevelStarted : Message<string, int>;
