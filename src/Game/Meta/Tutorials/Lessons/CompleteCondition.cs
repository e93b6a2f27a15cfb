namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>What ends a substep of a lesson.</summary>
public enum CompleteCondition
{
    Move = 0,
    Tap = 1,
    SuperBoostActivated = 2,
    BoostEnabled = 3,
    BoostDisabled = 4,
}
