namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>How the player's league changed.</summary>
public enum LeagueChangeMessageType
{
    None = 0,
    Promotion = 1,
    Demotion = 2,

    /// <summary>A winner of the highest league starts over in the first.</summary>
    Restart = 3,
}
