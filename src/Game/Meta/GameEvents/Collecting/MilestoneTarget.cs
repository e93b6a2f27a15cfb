namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>The target of a collection event: tiles of one colour, or boosters.</summary>
public enum MilestoneTarget
{
    None = 0,
    Red = 1,
    Green = 2,
    Blue = 3,
    Purple = 4,
    Yellow = 5,
    White = 6,
    Bomb = 7,
    ColorBomb = 8,
    LineBreaker = 9,
    Propeller = 10,
}
