/*
 * A tile of the DropItem speciality that adds no behaviour to Tile.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds;

public sealed class DropItemTile(TileSeed seed) : Tile(seed, TileSpeciality.DropItem);
