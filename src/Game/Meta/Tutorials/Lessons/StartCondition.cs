namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>When a lesson begins.</summary>
public enum StartCondition
{
    /// <summary>The board and the menu are locked until the tiles have been revealed.</summary>
    LevelStart = 0,

    /// <summary>The first substep plays at once, whatever the board is doing.</summary>
    HelpingHandsReveal = 1,
}
