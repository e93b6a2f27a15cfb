namespace Tilewind.Match3.Model.Tiles;

/// <summary>One number that a tile carries.</summary>
public readonly record struct TileParam(TileParamEnum Param, int Value);
