using Tilewind.App.Messages;

namespace Tilewind.Meta.Map;

/// <summary>Says that the next wonder of the map can be seen. <c>Arg0</c> is its uid.</summary>
/// <remarks>The game does not send it.</remarks>
[PooledMessage]
public sealed class NextWonderRevealed : Message<string>;
