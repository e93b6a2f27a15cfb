using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render;

/// <summary>An object that flies over the board, or marks a cell that is about to be hit.</summary>
public interface IBoardObject
{
    BoardObjectKind Kind { get; }

    /// <summary>The id of the booster or projectile that the object belongs to; several objects share one.</summary>
    int EffectId { get; }

    /// <summary>The cell that it marks.</summary>
    Coords Coords { get; }

    /// <summary>The position in cells; whole numbers are cell centres.</summary>
    Vector2 Position { get; }

    bool Deleted { get; }

    /// <summary>Whether falling tiles stay out of its cell.</summary>
    bool CanBlockRect { get; }

    void Delete(PlaySimulationActionProxy proxy);

    /// <summary>Whether it has reached a cell on its way or left it behind.</summary>
    bool OverlappedOrPassed(Coords coords, PlaySimulationActionProxy proxy);

    /// <summary>Notifies a marker that the hit on its cell now waits for it.</summary>
    void NoticeWaiting();
}
