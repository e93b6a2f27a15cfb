/*
 * Binds the blinking speciality to a tile with otherwise inherited behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds;

public sealed class BlinkingTile(TileSeed seed) : Tile(seed, TileSpeciality.BlinkingTile);
