namespace Tilewind.Ui.Presets;

/// <summary>Settings that many labels share.</summary>
public abstract class RichTextPreset
{
    /// <summary>What differs, without what the component keeps to itself.</summary>
    public abstract PresetDirty GetDirtyFlags(RichTextPresetComponent component, UiText text);

    public abstract void ApplyPreset(RichTextPresetComponent component, UiText? text);

    protected static bool Dirty<T>(bool suppressed, T current, T target) =>
        !suppressed && !EqualityComparer<T>.Default.Equals(current, target);

    protected static PresetDirty Flag(bool isDirty, PresetDirty flag) => isDirty ? flag : PresetDirty.None;
}
