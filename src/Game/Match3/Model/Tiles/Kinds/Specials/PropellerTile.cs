/*
 * Builds a tile with the Propeller speciality; Tile supplies its behaviour.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class PropellerTile(TileSeed seed) : Tile(seed, TileSpeciality.Propeller);
