namespace Tilewind.Player;

/// <summary>The player's state.</summary>
public partial interface IPlayer
{
    /// <summary>Levels left for which a purchase changes the assist's settings.</summary>
    int AssistUidAfterIapLevels { get; }

    /// <summary>Levels left for which a purchase raises the chance to win.</summary>
    int WinRateAfterIapLevels { get; }

    /// <summary>Levels left that a purchase lets the player win.</summary>
    int WinAfterIapLevels { get; }
}
