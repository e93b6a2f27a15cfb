namespace Tilewind.DevTools.Measuring;

/// <summary>What <c>--measure</c> measures in the running program.</summary>
public enum Measurement
{
    /// <summary>The time from the start of the process to the first screen that takes a tap.</summary>
    FirstTap,

    /// <summary>Slow frames and resident memory while a bot plays a round through the game.</summary>
    Round,

    /// <summary>Resident memory after each round, while the bot plays rounds for an hour.</summary>
    Hour,
}
