namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class SandTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Sand);
