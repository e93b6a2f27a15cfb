namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class ColorBombTile : Tile
{
    public ColorBombTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
        : base(id, asset, origin, kind, parameters, TileSpeciality.ColorBomb)
    {
        AllowedDamageSource = DamageSource.TapOrSwap;
    }
}
