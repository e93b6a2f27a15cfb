using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Sent when all effects after a level have been shown. <c>Arg0</c> is the id of its marker on the map.</summary>
[PooledMessage]
public sealed class LevelFXChainCompleted : Message<string>;
