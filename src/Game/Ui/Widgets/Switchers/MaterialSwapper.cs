namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Switches how graphics are drawn; mostly to grey and back.</summary>
[AuthoredRecord]
public sealed class MaterialSwapper : PropertySwapper<UiGraphic, DrawStyle>
{
    public MaterialSwapper() => NewValue = DrawStyle.Grey;

    protected override DrawStyle GetValue(UiGraphic component) => component.Style;

    protected override void SetValue(UiGraphic component, DrawStyle value) => component.Style = value;
}
