/*
 * Builds a tile without a speciality, which behaves as Tile does.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds;

public sealed class SimpleTile(TileSeed seed) : Tile(seed, TileSpeciality.None);
