using Tilewind.Match3.Model.Tiles.Kinds.Creatures;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class BigMonkeyTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : MonkeyTile(id, asset, origin, kind, parameters, TileSpeciality.BigMonkey);
