using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Touches;

/// <summary>What the present touch of the board has been so far.</summary>
public sealed class InputState
{
    /// <summary>Where the touch began; boosters that need two cells note their first one here.</summary>
    public Coords FirstCoords { get; set; }

    /// <summary>What the last swipe swapped the first cell with.</summary>
    public Coords SecondCoords { get; set; }

    /// <summary>Whether the finger has left the first cell.</summary>
    public bool IsSwipe { get; set; }

    /// <summary>Whether this touch has had its swap.</summary>
    public bool SwipeBlocked { get; set; }

    /// <summary>Whether the touch ended where it began.</summary>
    public bool IsTap { get; set; }

    /// <summary>The booster that waits for a cell.</summary>
    public BoostWrapper? Boost { get; set; }

    /// <summary>In seconds of the game clock.</summary>
    public float StartTime { get; set; }

    public float LastUpTime { get; set; }

    /// <summary>How many quick touches of the same cell this one makes.</summary>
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
