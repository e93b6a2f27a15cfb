/*
 * Selects SkunkTarget markers by skunk id, with no cell given.
 */
namespace Tilewind.Match3.Render.Waiting;

public sealed class SkunkActiveBoardObjectPredicate(int skunkId)
    : BoardObjectPredicate(BoardObjectKind.SkunkTarget, skunkId);
