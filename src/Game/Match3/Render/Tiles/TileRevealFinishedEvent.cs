using Tilewind.App.Messages;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Sent when all tiles of a new level are in their places.</summary>
[PooledMessage]
public sealed class TileRevealFinishedEvent : Message;
