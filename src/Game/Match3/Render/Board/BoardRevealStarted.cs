using Tilewind.App.Messages;

namespace Tilewind.Match3.Render.Board;

/// <summary>Sent when the board of a new level starts to come into view.</summary>
[PooledMessage]
public sealed class BoardRevealStarted : Message;
