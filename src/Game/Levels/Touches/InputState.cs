using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Touches;

/// <summary>The state of the current touch on the board.</summary>
public sealed class InputState
{
    /// <summary>The cell where the touch began. Boosters that need two cells store the first one here.</summary>
    public Coords FirstCoords { get; set; }

    /// <summary>The cell that the last swipe swapped with the first one.</summary>
    public Coords SecondCoords { get; set; }

    /// <summary>Whether the finger has left the first cell.</summary>
    public bool IsSwipe { get; set; }

    /// <summary>Whether this touch has already caused a swap.</summary>
    public bool SwipeBlocked { get; set; }

    /// <summary>Whether the touch ended where it began.</summary>
    public bool IsTap { get; set; }

    /// <summary>The selected booster, if any.</summary>
    public BoostWrapper? Boost { get; set; }

    /// <summary>When the touch began, in seconds of game time.</summary>
    public float StartTime { get; set; }

    public float LastUpTime { get; set; }

    /// <summary>The number of quick taps in a row on the same cell, including this one.</summary>
    public int TapCount { get; set; } = 1;

    /// <summary>Whether the touch has been reported as a long one.</summary>
    public bool IsLongHold { get; set; }

    public void ResetBoostRelated()
    {
        Boost = null;
        IsSwipe = false;
        IsTap = false;
        StartTime = 0;
    }
}
