/*
 * A tile of the Mole speciality that adds no behaviour to Tile.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class MoleTile(TileSeed seed) : Tile(seed, TileSpeciality.Mole);
