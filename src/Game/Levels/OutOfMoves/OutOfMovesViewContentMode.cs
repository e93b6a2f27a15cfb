namespace Tilewind.Levels.OutOfMoves;

/// <summary>The pages of the out-of-moves modal.</summary>
public enum OutOfMovesViewContentMode
{
    /// <summary>The offer of more moves.</summary>
    Gains = 0,

    /// <summary>The first page that says what the player is about to lose.</summary>
    SecondModal = 1,

    /// <summary>The second page that says what the player is about to lose.</summary>
    ThirdModal = 2,

    /// <summary>The board could not be shuffled into one that has a move.</summary>
    ShuffleLost = 3,

    /// <summary>The modal makes room for the board behind it.</summary>
    ShowMatch3Board = 4,
}
