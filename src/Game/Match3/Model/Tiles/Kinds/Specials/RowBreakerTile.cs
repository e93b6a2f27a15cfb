/*
 * Builds a tile with the RowBreaker speciality; Tile supplies its behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class RowBreakerTile(TileSeed seed) : Tile(seed, TileSpeciality.RowBreaker);
