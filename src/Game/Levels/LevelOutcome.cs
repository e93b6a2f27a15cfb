namespace Tilewind.Levels;

/// <summary>How a level ended.</summary>
public enum LevelOutcome
{
    Lose = 0,
    Win = 1,
    Exit = 2,
    ExitWithoutPlaying = 3,
    OutOfMoves = 4,
    ShuffleFailed = 6,
}
