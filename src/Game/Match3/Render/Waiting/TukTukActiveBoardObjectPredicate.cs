/*
 * Matches the TukTuk object with this id once it has overlapped or passed the cell.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

public sealed class TukTukActiveBoardObjectPredicate(int tukTukId, Coords coords)
    : MoverPredicate(BoardObjectKind.TukTuk, tukTukId, coords);
