/*
 * A tile of the Penguin speciality that adds no behaviour to Tile.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class PenguinTile(TileSeed seed) : Tile(seed, TileSpeciality.Penguin);
