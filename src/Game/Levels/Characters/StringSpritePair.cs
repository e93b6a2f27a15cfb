namespace Tilewind.Levels.Characters;

/// <summary>A picture that a template gives a name.</summary>
[AuthoredRecord]
public sealed class StringSpritePair
{
    [field: Authored]
    public string Key { get; set; } = "";

    [field: Authored]
    public Sprite? Value { get; set; }
}
