namespace Tilewind.Meta.Carrots;

/// <summary>Describes an upcoming feature that is teased to the player, and the level at which it comes.</summary>
/// <param name="LevelName">The level where it waits.</param>
/// <param name="NameTextUid">The text id of its name.</param>
/// <param name="PrefabUid">The name of its picture.</param>
public readonly record struct CarrotsData(string? LevelName, string? NameTextUid, string? PrefabUid)
{
    public bool IsEmpty() =>
        string.IsNullOrEmpty(LevelName) || string.IsNullOrEmpty(NameTextUid) || string.IsNullOrEmpty(PrefabUid);
}
