namespace Tilewind.Levels.Characters;

/// <summary>A named object in a template.</summary>
[AuthoredRecord]
public sealed class StringSceneObjectPair
{
    [field: Authored]
    public string Key { get; set; } = "";

    [field: Authored]
    public SceneObject? Value { get; set; }
}
