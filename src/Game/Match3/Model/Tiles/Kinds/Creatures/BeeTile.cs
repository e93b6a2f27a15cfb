namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class BeeTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Bee);
