/*
 * Selects WhirlpoolTarget markers by both whirlpool id and cell.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

public sealed class WhirlpoolActiveBoardObjectPredicate(int whirlpoolId, Coords coords)
    : BoardObjectPredicate(BoardObjectKind.WhirlpoolTarget, whirlpoolId, coords);
