using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Finds the bolt that is flying to a cell, and notifies it that its hit is waiting.</summary>
public sealed class BoltBoardObjectPredicate(int boltId, Coords coords)
    : BoardObjectPredicate(BoardObjectKind.BoltTarget, boltId, coords)
{
    public override bool Evaluate()
    {
        if (!base.Evaluate())
            return false;

        BoardObject!.NoticeWaiting();
        return true;
    }
}
