/*
 * Selects TukTuk objects by id, with no cell to reach.
 */
namespace Tilewind.Match3.Render.Waiting;

public sealed class TukTukTrashBinBoardObjectPredicate(int tukTukId)
    : BoardObjectPredicate(BoardObjectKind.TukTuk, tukTukId);
