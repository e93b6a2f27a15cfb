/*
 * Binds the bee speciality to a tile with otherwise inherited behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class BeeTile(TileSeed seed) : Tile(seed, TileSpeciality.Bee);
