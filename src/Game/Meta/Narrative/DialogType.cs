namespace Tilewind.Meta.Narrative;

/// <summary>The kinds of headers above a dialog.</summary>
public enum DialogType
{
    None = 0,
    GameEvent = 1,
}
