/*
 * Builds a tile with the Bomb speciality; Tile supplies its behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class BombTile(TileSeed seed) : Tile(seed, TileSpeciality.Bomb);
