/*
 * Builds a one-line input field from a framed face, a clipped window and two texts that share the
 * window, one for the input and one for the hint. Both get the same fill, alignment and lack of
 * wrapping, so the input starts where the hint did.
 */
using System.Numerics;

namespace Tilewind.Ui.Look;

/// <summary>Builds the fields that the player types into.</summary>
public static class LookFields
{
    /// <summary>One line on a row, with a hint while it is empty.</summary>
    public static UiInputField Field(this UiBuilder ui, SceneObject parent, string name, string hintId, Vector2 size, Vector2 at)
    {
        UiImage face = ui.Piece(parent, name, "row", size, at);
        // Raised by 4, the window leaves 12 units below it and 4 above.
        SceneObject window = ui.Object(face.SceneObject, "Window", size - new Vector2(56, 16), new(0, 4));
        window.Add<UiClip>();
        UiText label = ui.Text(window, "Text", "", TextStyle.Body.Size);
        UiText hint = ui.Label(window, "Placeholder", hintId, TextStyle.Body with { Color = LookColors.SecondLine });
        (TextStyle.Body with { SmallestShare = 1 }).ApplyTo(label);
        (label.SizesItself, label.IsRich) = (false, false);
        foreach (UiText text in (UiText[])[label, hint])
        {
            text.Rect.Fill();
            (text.Alignment, text.Wraps) = (TextAlignment.MiddleLeft, false);
        }

        return face.SceneObject.Add<UiInputField>(field =>
            (field.Face, field.Label, field.Placeholder) = (face, label, hint.SceneObject));
    }
}
