namespace Tilewind.Ui.Presets;

/// <summary>Settings that many labels share.</summary>
public abstract class RichTextPreset
{
    /// <summary>Returns the properties that differ from the preset, except those that the component overrides.</summary>
    public abstract PresetDirty GetDirtyFlags(RichTextPresetComponent component, UiText text);

    public abstract void ApplyPreset(RichTextPresetComponent component, UiText? text);

    protected static bool Dirty<T>(bool suppressed, T current, T target) =>
        !suppressed && !EqualityComparer<T>.Default.Equals(current, target);

    protected static PresetDirty Flag(bool isDirty, PresetDirty flag) => isDirty ? flag : PresetDirty.None;
}
