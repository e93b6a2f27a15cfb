using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>Moves board objects and falling tiles in fixed steps, and tracks the cells that they occupy.</summary>
public interface ITileTickPlayer
{
    IBoardObjectFactory BoardObjectFactory { get; }

    bool AnyActiveObjectSatisfiesPredicate(IBoardObjectPredicate predicate);

    /// <summary>Like the check for active objects, but for those that have left the board.</summary>
    bool AnyTrashBinObjectSatisfiesPredicate(IBoardObjectPredicate predicate);

    void DeleteObjects(Predicate<IBoardObject> test);

    /// <summary>Whether the tile's view is in motion.</summary>
    bool NotFrozen(int tileId);

    /// <summary>Whether a view on any of the cells is in motion.</summary>
    bool NotFrozen(Coords[]? coords);

    /// <summary>Whether no view is in motion.</summary>
    bool AllFrozen();

    /// <summary>Whether a tile's view stands on the cell or something blocks it.</summary>
    bool Occupied(Coords coords);

    /// <summary>Lets the tile enter the cell when it is its turn.</summary>
    bool TryMoveTo(int tileId, Coords coords);
}
