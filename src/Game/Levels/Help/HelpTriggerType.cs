namespace Tilewind.Levels.Help;

/// <summary>What the player does to have a tile explained.</summary>
[Flags]
public enum HelpTriggerType
{
    None = 0,

    /// <summary>Also a single tap.</summary>
    DoubleTap = 1,

    LongHold = 2,
    FailedMatchSwipe = 4,
}
