/*
 * Finds a fireworks target by effect id, whatever its cell.
 */
namespace Tilewind.Match3.Render.Waiting;

public sealed class FireWorksActiveBoardObjectPredicate(int fireWorksId)
    : BoardObjectPredicate(BoardObjectKind.FireWorksTarget, fireWorksId);
