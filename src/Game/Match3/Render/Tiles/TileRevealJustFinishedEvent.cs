using Tilewind.App.Messages;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The last tile of a new level has landed; the board follows in the next frame.</summary>
[PooledMessage]
public sealed class TileRevealJustFinishedEvent : Message;
