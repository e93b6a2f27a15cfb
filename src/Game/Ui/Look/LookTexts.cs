using System.Numerics;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Look;

/// <summary>Builds labels.</summary>
public static class LookTexts
{
    private const float DefaultWidth = 800;
    private const float LineHeight = 1.5f;

    /// <summary>
    /// A line in the player's language. Without a size it is as wide as its parent; one that does not fit shrinks, then breaks.
    /// </summary>
    public static UiText Label(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string textId,
        TextStyle style,
        Vector2? size = null,
        Vector2? at = null,
        TextAlignment alignment = TextAlignment.MiddleCenter)
    {
        UiText label = ui.Value(parent, name, textId, style, size, at, alignment);
        if (textId.Length > 0)
            label.SceneObject.Add<LocalizedTextPro>(localized => localized._textId = textId);

        return label;
    }

    /// <summary>Lines that break where the rectangle ends, or sooner to be of similar length.</summary>
    public static UiText Paragraph(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string textId,
        TextStyle style,
        Vector2 size,
        Vector2? at = null,
        TextAlignment alignment = TextAlignment.MiddleCenter)
    {
        UiText label = ui.Label(parent, name, textId, style, size, at, alignment);
        label.Wraps = true;
        label.BalancesLines = true;
        label.LineSpacing = -10;
        return label;
    }

    /// <summary>A line that is the same in all languages, such as a number.</summary>
    public static UiText Value(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string text,
        TextStyle style,
        Vector2? size = null,
        Vector2? at = null,
        TextAlignment alignment = TextAlignment.MiddleCenter)
    {
        UiText label = ui.Text(parent, name, text, style.Size, size ?? RoomIn(parent, style), at);
        label.Alignment = alignment;
        label.Wraps = false;
        label.BalancesLines = alignment.HasFlag(TextAlignment.Center);
        style.ApplyTo(label);
        return label;
    }

    /// <summary>Returns the label's localisation, for a label whose text id is set at run time.</summary>
    public static LocalizedTextPro Localized(this UiText label) => label.SceneObject.GetOrAdd<LocalizedTextPro>();

    private static Vector2 RoomIn(SceneObject parent, TextStyle style)
    {
        float width = ((UiRect)parent.Transform).SizeDelta.X;
        return new Vector2(width > 0 ? width * 0.9f : DefaultWidth, style.Size * LineHeight);
    }
}
