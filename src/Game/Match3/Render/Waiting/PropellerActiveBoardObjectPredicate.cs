/*
 * Selects PropellerTarget markers by propeller id, with no cell given.
 */
namespace Tilewind.Match3.Render.Waiting;

public sealed class PropellerActiveBoardObjectPredicate(int propellerId)
    : BoardObjectPredicate(BoardObjectKind.PropellerTarget, propellerId);
