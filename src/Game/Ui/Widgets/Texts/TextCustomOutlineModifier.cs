namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Recolours the outline of the label on the same object.</summary>
public sealed class TextCustomOutlineModifier : Component
{
    public void SetOutlineColor(Tint color)
    {
        if (SceneObject.Get<UiText>() is { } text)
            text.Ink = text.Ink with { OutlineColor = color };
    }
}
