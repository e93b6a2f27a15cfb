using Tilewind.App.Messages;

namespace Tilewind.Match3.Render.Board;

/// <summary>The board of a new level comes into view.</summary>
[PooledMessage]
public sealed class BoardRevealStarted : Message;
