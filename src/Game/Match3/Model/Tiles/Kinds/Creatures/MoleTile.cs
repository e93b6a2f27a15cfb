namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class MoleTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Mole);
