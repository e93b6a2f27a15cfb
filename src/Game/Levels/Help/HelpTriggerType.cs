namespace Tilewind.Levels.Help;

/// <summary>The gesture that brings up a tile's explanation.</summary>
[Flags]
public enum HelpTriggerType
{
    None = 0,

    /// <summary>A single tap counts too.</summary>
    DoubleTap = 1,

    LongHold = 2,
    FailedMatchSwipe = 4,
}
