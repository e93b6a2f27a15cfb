using Tilewind.App.Messages;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Goals;

/// <summary>A tile has left the board that the player sees.</summary>
[PooledMessage]
public sealed class TileCollectedEvent : Message<Tile>;
