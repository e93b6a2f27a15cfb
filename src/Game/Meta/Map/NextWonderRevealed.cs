using Tilewind.App.Messages;

namespace Tilewind.Meta.Map;

/// <summary>Announces that the next wonder of the map can be seen. <c>Arg0</c> is its uid.</summary>
[PooledMessage]
public sealed class NextWonderRevealed : Message<string>;
