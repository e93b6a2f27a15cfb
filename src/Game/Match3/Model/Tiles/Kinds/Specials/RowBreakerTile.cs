namespace Tilewind.Match3.Model.Tiles.Kinds.Specials;

public sealed class RowBreakerTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.RowBreaker);
