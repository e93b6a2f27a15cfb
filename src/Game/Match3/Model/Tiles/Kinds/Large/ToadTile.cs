namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class ToadTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Toad);
