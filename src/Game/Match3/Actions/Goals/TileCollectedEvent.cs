using Tilewind.App.Messages;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Goals;

/// <summary>Sent when a tile has left the visible board.</summary>
[PooledMessage]
public sealed class TileCollectedEvent : Message<Tile>;
