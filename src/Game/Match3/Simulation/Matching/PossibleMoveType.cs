namespace Tilewind.Match3.Simulation.Matching;

/// <summary>Classifies a move by its result. A booster combination counts as its stronger booster.</summary>
public enum PossibleMoveType
{
    Simple = 0,
    LineBreaker = 1,
    Bomb = 2,
    ColorBomb = 3,
    DoubleTap = 5,
    Propeller = 6,
}
