namespace Tilewind.Match3.Simulation.Matching;

/// <summary>The line along which two tiles change places.</summary>
public enum PossibleMoveDir
{
    Unknown = 0,
    Hor = 1,
    Ver = 2,
}
