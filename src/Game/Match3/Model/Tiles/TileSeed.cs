namespace Tilewind.Match3.Model.Tiles;

/// <summary>What a new tile starts with. The tile keeps the parameter list without copying it.</summary>
public readonly record struct TileSeed(
    int Id,
    TileAsset Asset,
    TileOrigin Origin,
    TileKinds Kind,
    List<TileParam>? Parameters);
