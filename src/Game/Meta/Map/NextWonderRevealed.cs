using Tilewind.App.Messages;

namespace Tilewind.Meta.Map;

/// <summary>The next wonder of the map can be seen; brings its id.</summary>
[PooledMessage]
public sealed class NextWonderRevealed : Message<string>;
