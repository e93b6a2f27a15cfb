namespace Tilewind.Ui.Presets;

/// <summary>The properties in which a label differs from its preset.</summary>
[Flags]
public enum PresetDirty
{
    None = 0,
    Alignment = 1 << 0,
    Overflow = 1 << 1,
    Margins = 1 << 2,
    Spacing = 1 << 3,
    FontSizing = 1 << 4,
    Font = 1 << 5,
    Material = 1 << 6,
    ColorAndGradient = 1 << 7,
}
