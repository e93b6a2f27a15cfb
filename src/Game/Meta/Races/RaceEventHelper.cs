namespace Tilewind.Meta.Races;

public static class RaceEventHelper
{
    public const string RACE_ID_SEPARATOR = "_";

    /// <summary>Splits a stage's uid at its last underscore. Without one, both halves are null.</summary>
    /// <returns>The id of the race's resources, and the name of the stage's pictures in them.</returns>
    public static (string? Race, string? Stage) SplitRaceUid(string? stageUid) =>
        stageUid?.LastIndexOf(RACE_ID_SEPARATOR, StringComparison.Ordinal) is >= 0 and int split
            ? (stageUid[..split], stageUid[(split + RACE_ID_SEPARATOR.Length)..])
            : (null, null);
}
