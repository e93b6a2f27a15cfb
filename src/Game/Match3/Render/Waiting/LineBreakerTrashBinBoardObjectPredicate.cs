/*
 * Selects Rocket objects by id, with no cell to reach.
 */
namespace Tilewind.Match3.Render.Waiting;

public sealed class LineBreakerTrashBinBoardObjectPredicate(int lineBreakerId)
    : BoardObjectPredicate(BoardObjectKind.Rocket, lineBreakerId);
