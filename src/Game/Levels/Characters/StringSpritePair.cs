namespace Tilewind.Levels.Characters;

/// <summary>A named sprite in a template.</summary>
[AuthoredRecord]
public sealed class StringSpritePair
{
    [field: Authored]
    public string Key { get; set; } = "";

    [field: Authored]
    public Sprite? Value { get; set; }
}
