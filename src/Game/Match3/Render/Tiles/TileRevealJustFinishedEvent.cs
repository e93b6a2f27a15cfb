using Tilewind.App.Messages;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Sent when the last tile of a new level has landed. The board's reveal ends in the next frame.</summary>
[PooledMessage]
public sealed class TileRevealJustFinishedEvent : Message;
