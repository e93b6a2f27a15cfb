namespace Tilewind.Match3.Render.Awards;

/// <summary>The moments of a level that have a voice-over, by the names of their configuration rows.</summary>
public enum M3SpecialVoiceovers
{
    None = 0,
    ThingsLookingUp = 1,
    LevelWon = 2,
    LevelWonNearLoss = 3,
    BoardCleanUp = 4,
    BoltBolt = 5,
    PowerUpCombine = 6,
}
