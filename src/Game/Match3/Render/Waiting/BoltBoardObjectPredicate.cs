using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Looks for the bolt on its way to a cell, and lets it know that its hit waits.</summary>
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
