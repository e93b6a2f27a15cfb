/*
 * Marks a tile as Toad, whose RestoresCount Tile does not count down.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class ToadTile(TileSeed seed) : Tile(seed, TileSpeciality.Toad);
