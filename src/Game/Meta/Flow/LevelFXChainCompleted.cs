using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>All effects after a level have been shown; brings the id of its marker on the map.</summary>
[PooledMessage]
public sealed class LevelFXChainCompleted : Message<string>;
