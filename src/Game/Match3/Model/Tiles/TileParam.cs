namespace Tilewind.Match3.Model.Tiles;

/// <summary>One integer parameter of a tile.</summary>
public readonly record struct TileParam(TileParamEnum Param, int Value);
