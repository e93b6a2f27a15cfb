namespace Tilewind.Meta.Narrative;

/// <summary>What stands above a dialog.</summary>
public enum DialogType
{
    None = 0,
    GameEvent = 1,
}
