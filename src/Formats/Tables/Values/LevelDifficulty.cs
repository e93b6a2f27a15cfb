namespace Tilewind.Formats.Tables.Values;

/// <summary>How hard a level is; it chooses the reward and the look.</summary>
public enum LevelDifficulty
{
    Normal = 0,
    Hard = 1,
    SuperHard = 2,
}
