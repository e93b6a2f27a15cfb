namespace Tilewind.Meta.Tutorials;

/// <summary>What a lesson can point at in a level.</summary>
public enum Match3Element
{
    None = 0,
    Goals = 1,
    Deduri = 2,
    Moves = 3,
    HelpingHands = 4,
    Hammer = 5,
    SuperBoost = 6,
    Zoza = 7,
    BoostDescription = 8,
    Vertical = 9,
    Horizontal = 10,
}
