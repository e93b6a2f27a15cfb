/*
 * Tests whether BoardObject blocks tiles and stands exactly at the position of Coords; set both
 * before Evaluate, which gives false for null.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>Finds the objects that block a cell.</summary>
public sealed class CoordsBoardObjectPredicate : IBoardObjectPredicate
{
    public IBoardObject? BoardObject { get; set; }

    public Coords Coords { get; set; }

    public bool Evaluate() =>
        BoardObject is { CanBlockRect: true } found && found.Position == Coords.ToEngineVector2();
}
