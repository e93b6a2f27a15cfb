namespace Tilewind.Match3.Model.Tiles;

/// <summary>A bar over several cells that gives up its far end with every hit.</summary>
public abstract class BarTile(
    int id,
    TileAsset asset,
    TileOrigin origin,
    TileKinds kind,
    List<TileParam>? parameters,
    TileSpeciality speciality)
    : Tile(id, asset, origin, kind, parameters, speciality)
{
    /// <summary>The parameter that holds the bar's angle in degrees.</summary>
    protected abstract TileParamEnum BarOrientation { get; }
}
