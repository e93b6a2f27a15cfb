namespace Tilewind.Match3.Simulation.Matching;

/// <summary>What a move would do; combined boosters go by the stronger one.</summary>
public enum PossibleMoveType
{
    Simple = 0,
    LineBreaker = 1,
    Bomb = 2,
    ColorBomb = 3,
    DoubleTap = 5,
    Propeller = 6,
}
