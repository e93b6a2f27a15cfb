/*
 * Builds a ColorBomb tile, replacing the speciality's allowed damage sources with TapOrSwap.
 */
namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class ColorBombTile : Tile
{
    public ColorBombTile(TileSeed seed)
        : base(seed, TileSpeciality.ColorBomb)
    {
        AllowedDamageSource = DamageSource.TapOrSwap;
    }
}
