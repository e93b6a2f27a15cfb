/*
 * Matches the Rocket object with this id once it has overlapped or passed the cell.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

public sealed class LineBreakerActiveBoardObjectPredicate(int lineBreakerId, Coords coords)
    : MoverPredicate(BoardObjectKind.Rocket, lineBreakerId, coords);
