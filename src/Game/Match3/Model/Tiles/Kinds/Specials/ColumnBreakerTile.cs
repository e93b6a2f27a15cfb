/*
 * Builds a tile with the ColumnBreaker speciality; Tile supplies its behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class ColumnBreakerTile(TileSeed seed) : Tile(seed, TileSpeciality.ColumnBreaker);
