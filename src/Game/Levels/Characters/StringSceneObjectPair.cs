namespace Tilewind.Levels.Characters;

/// <summary>An object that a template gives a name.</summary>
[AuthoredRecord]
public sealed class StringSceneObjectPair
{
    [field: Authored]
    public string Key { get; set; } = "";

    [field: Authored]
    public SceneObject? Value { get; set; }
}
