namespace Tilewind.Meta.Races;

/// <summary>The ways to score in a race.</summary>
public enum RaceEventType
{
    /// <summary>Won levels.</summary>
    Simple = 0,

    /// <summary>Levels won in a row.</summary>
    Streak = 1,

    /// <summary>Tiles collected in levels.</summary>
    Collect = 2,
}
