/*
 * Looks for a directional booster by id, with the hit cell given to MoverPredicate.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

public sealed class DirectionalBoosterActiveBoardObjectPredicate(int boosterId, Coords coords)
    : MoverPredicate(BoardObjectKind.DirectionalBooster, boosterId, coords);
