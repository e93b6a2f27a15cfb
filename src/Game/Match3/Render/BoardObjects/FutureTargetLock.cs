using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>A tile that will come to a cell, with the number of the action that brings it.</summary>
public readonly record struct FutureTargetLock(Coords Coords, int TileId, int Priority);
