/*
 * Finds a directional booster by id on whatever cell it is.
 */
namespace Tilewind.Match3.Render.Waiting;

public sealed class DirectionalBoosterTrashBinBoardObjectPredicate(int boosterId)
    : BoardObjectPredicate(BoardObjectKind.DirectionalBooster, boosterId);
