/*
 * Binds the sand speciality to a tile with otherwise inherited behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class SandTile(TileSeed seed) : Tile(seed, TileSpeciality.Sand);
