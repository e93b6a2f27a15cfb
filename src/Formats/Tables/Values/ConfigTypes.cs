namespace Tilewind.Formats.Tables.Values;

/// <summary>Where the current version of a configuration file comes from.</summary>
public enum ConfigTypes
{
    Normal = 0,

    /// <summary>Always the file that the game was packaged with.</summary>
    Fixed = 1,
}
