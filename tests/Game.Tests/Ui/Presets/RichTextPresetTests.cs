/*
 * Checks which label properties the style and layout presets report as dirty and which they
 * change. Both tests take a wired label and its preset component from NewLabel, set values that
 * the preset must respect, apply it and compare the label afterwards. A further comparison shows
 * that an applied preset counts as clean.
 */
using Engine.Drawing;
using Engine.Testing;
using Engine.Text;
using Engine.Ui;
using Engine.Values;
using Tilewind.Ui.Presets;

namespace Tilewind.Tests.Ui.Presets;

public class RichTextPresetTests
{
    [Fact]
    public void A_style_changes_only_what_it_names_and_only_once()
    {
        using TestStage stage = new();
        (RichTextPresetComponent component, UiText label) = NewLabel(stage);
        Font own = new("own", new FixedFace());
        label.Font = own;
        RichTextStylePreset preset = new() { VertexColor = Tint.Black, UseColorGradient = true };

        const PresetDirty all = PresetDirty.Font | PresetDirty.Material | PresetDirty.ColorAndGradient;
        // The preset names no font, yet the font flag is raised before the first application; the
        // label's own font must still survive it.
        Assert.Equal(all, preset.GetDirtyFlags(component, label));
        Assert.True(component.ApplyPreset(preset));
        Assert.False(component.ApplyPreset(preset));
        Assert.Equal((own, Tint.Black), (label.Font, label.Color));

        // A difference of a millionth in green lies within the tolerance, so the preset still
        // counts as applied.
        label.Color = new Tint(0, 0.000001f, 0);
        Assert.False(component.ApplyPreset(preset));
    }

    [Fact]
    public void A_layout_leaves_what_the_label_keeps()
    {
        using TestStage stage = new();
        (RichTextPresetComponent component, UiText label) = NewLabel(stage);
        component._suppressSpacing = true;
        label.FontSize = 20;
        label.Margins = new Edges(0, 0, 0, 0.005f);
        FontSizingSettings sizing = new() { AutoSize = true, FontSizeMax = 50 };
        RichTextLayoutPreset preset = new() { FontSizing = sizing, Alignment = TextAlignment.TopLeft };

        // Spacing is suppressed on the component and the 0.005 margin lies within the tolerance,
        // so neither is flagged.
        Assert.Equal(PresetDirty.Alignment | PresetDirty.FontSizing, preset.GetDirtyFlags(component, label));
        preset.ApplyPreset(component, label);
        Assert.Equal((true, 50f, 20f, 0f), (label.SizesItself, label.LargestSize, label.FontSize, label.LineSpacing));
        Assert.Equal(0.005f, label.Margins.Bottom);
        Assert.Equal(PresetDirty.None, preset.GetDirtyFlags(component, label));
    }

    private static (RichTextPresetComponent Component, UiText Label) NewLabel(TestStage stage)
    {
        UiText label = stage.Wired<UiText>();
        return (label.SceneObject.Add<RichTextPresetComponent>(), label);
    }
}
