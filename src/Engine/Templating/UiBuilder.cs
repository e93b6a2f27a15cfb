/*
 * Builds the object trees that templates are made of: Root or WorldRoot gives the top object, and
 * the other methods hang parts below a parent that the caller passes in. Object makes and places a
 * part, Image and Text put one component on it, and the Plain controls and ScrollList combine
 * these. A control's own component is added last, because its callback refers to parts that must
 * exist by then.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Text;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Templating;

/// <summary>
/// Makes the objects of a template. Nothing of it is in the scene, so no hook runs before the template is copied. The game adds
/// its own look with extension methods, so the short names are left to it.
/// </summary>
public sealed class UiBuilder
{
    /// <summary>Creates the root of a template. Without a size it fills the parent that it is copied into.</summary>
    public SceneObject Root(string name = "Root", Vector2? size = null)
    {
        var root = new SceneObject(name, parent: null, ui: true, isTemplate: true);
        Place((UiRect)root.Transform, size, at: null);
        return root;
    }

    /// <summary>Creates the root of a template that lives in world space instead of the interface.</summary>
    public SceneObject WorldRoot(string name = "Root") => new(name, parent: null, ui: false, isTemplate: true);

    /// <summary>A part of the given size around a point relative to its parent's centre, or filling the parent.</summary>
    public SceneObject Object(SceneObject parent, string name, Vector2? size = null, Vector2? at = null)
    {
        var part = new SceneObject(name, parent.Transform);
        // The new object's own transform decides the branch. On a plain transform a size is
        // ignored, and without a point the position stays as it was created.
        if (part.Transform is UiRect rect)
            Place(rect, size, at);
        else if (at is { } point)
            part.Transform.LocalPosition = new Vector3(point, 0);

        return part;
    }

    /// <summary>
    /// A null size stretches the rectangle with Fill. The position is written last, so that a given
    /// point holds over what Fill has set; a null point writes the current value back.
    /// </summary>
    private static void Place(UiRect rect, Vector2? size, Vector2? at)
    {
        if (size is { } given)
            rect.SizeDelta = given;
        else
            rect.Fill();

        rect.AnchoredPosition = at ?? rect.AnchoredPosition;
    }

    public UiImage Image(SceneObject parent, string name, Sprite? sprite, Vector2? size = null, Vector2? at = null) =>
        Object(parent, name, size, at).Add<UiImage>(image => image.Sprite = sprite);

    /// <summary>A text that lets touches through.</summary>
    public UiText Text(SceneObject parent, string name, string text, float fontSize, Vector2? size = null, Vector2? at = null) =>
        Object(parent, name, size, at).Add<UiText>(label =>
        {
            label.Text = text;
            label.FontSize = fontSize;
            label.Alignment = TextAlignment.MiddleCenter;
            label.CatchesPointer = false;
        });

    /// <summary>A button without the game's look.</summary>
    public UiButton PlainButton(SceneObject parent, string name, string text, Vector2? size = null, Vector2? at = null)
    {
        UiImage face = Image(parent, name, null, size, at);
        Text(face.SceneObject, "Text", text, 32).Color = Tint.Black;
        face.SceneObject.Add<UiPressLook>();
        return face.SceneObject.Add<UiButton>(button => button.Face = face);
    }

    public UiToggle PlainToggle(SceneObject parent, string name, Vector2? size = null, Vector2? at = null)
    {
        UiImage face = Image(parent, name, null, size, at);
        UiImage mark = Image(face.SceneObject, "Mark", null);
        // Leaves a margin of 12 on the four sides: a face of 100 by 100 gets a mark of 76 by 76.
        mark.Rect.Fill(12, 12, 12, 12);
        mark.Color = Tint.Black;
        mark.CatchesPointer = false;
        return face.SceneObject.Add<UiToggle>(toggle => (toggle.Face, toggle.Mark) = (face, mark.SceneObject));
    }

    public UiSlider PlainSlider(SceneObject parent, string name, Vector2? size = null, Vector2? at = null)
    {
        UiImage track = Image(parent, name, null, size, at);
        track.Color = Tint.Black;
        UiImage fill = Image(track.SceneObject, "Fill", null);
        fill.CatchesPointer = false;
        // A square whose side is the track's height, as the one-argument Vector2 sets both parts:
        // a track of 400 by 40 gets a handle of 40 by 40.
        UiImage handle = Image(track.SceneObject, "Handle", null, new Vector2(track.Rect.SizeDelta.Y));
        handle.Color = new Tint(0.6f, 0.6f, 0.6f);
        return track.SceneObject.Add<UiSlider>(slider =>
            (slider.Face, slider.Fill, slider.Handle) = (track, fill.Rect, handle.Rect));
    }

    /// <summary>A list that scrolls up and down. Its content is as high as its rows need.</summary>
    public UiScrollView ScrollList(SceneObject parent, string name, Vector2? size = null, Vector2? at = null, float spacing = 0)
    {
        SceneObject view = Object(parent, name, size, at);
        view.Add<UiImage>(image => image.Color = Tint.White.WithAlpha(0));
        view.Add<UiClip>();
        SceneObject content = Object(view, "Content");
        var rect = (UiRect)content.Transform;
        // Object has stretched the content over the whole view. Raising the lower anchor to the
        // top edge keeps only the full width, and the pivot on that edge lets the content grow
        // downwards as rows are added.
        rect.AnchorMin = new Vector2(0, 1);
        rect.Pivot = new Vector2(0.5f, 1);
        content.Add<UiColumn>(column => (column.Spacing, column.ExpandsWidths) = (spacing, true));
        content.Add<UiFitContent>(fit => fit.Height = FitMode.Preferred);
        return view.Add<UiScrollView>(scroll => (scroll.Content, scroll.Horizontal) = (rect, false));
    }

    public UiInputField PlainInputField(
        SceneObject parent, string name, string placeholder, Vector2? size = null, Vector2? at = null)
    {
        UiImage face = Image(parent, name, null, size, at);
        face.SceneObject.Add<UiClip>();
        UiText label = Text(face.SceneObject, "Text", "", 32);
        UiText hint = Text(face.SceneObject, "Placeholder", placeholder, 32);
        // Both texts get the same placement, so the hint stands where typed text appears. This
        // replaces the centred alignment that Text has set.
        foreach (UiText text in new[] { label, hint })
        {
            text.Rect.Fill(left: 16, right: 16);
            text.Alignment = TextAlignment.MiddleLeft;
            text.Wraps = false;
            text.Color = Tint.Black;
        }

        // Must follow the loop, where assigning the colour also sets the alpha that the colour
        // carries.
        hint.Alpha = 0.5f;
        return face.SceneObject.Add<UiInputField>(field =>
            (field.Face, field.Label, field.Placeholder) = (face, label, hint.SceneObject));
    }

    /// <summary>
    /// The size is required here, unlike in the other controls, because the heights of list and row
    /// are computed from it.
    /// </summary>
    public UiDropDown PlainDropDown(SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        const int rowsSeen = 6;
        UiImage face = Image(parent, name, null, size, at);
        UiText caption = Text(face.SceneObject, "Caption", "", 32);
        caption.Color = Tint.Black;

        UiScrollView list = ScrollList(face.SceneObject, "List", size with { Y = size.Y * rowsSeen });
        // Hangs the list below the face: with a size of 300 by 80 it is 480 high, and its top edge
        // lies 40 under the face's centre, which is the face's lower edge.
        list.View.Pivot = new Vector2(0.5f, 1);
        list.View.AnchoredPosition = new Vector2(0, -size.Y / 2);
        list.SceneObject.SetActive(false);
        UiToggle row = PlainToggle(list.Content!.SceneObject, "Row", size);
        row.SceneObject.Add<UiLayoutItem>(item => item.PreferredHeight = size.Y);
        Text(row.SceneObject, "Text", "", 32).Color = Tint.Black;
        // The mark is black and covers nearly the whole row, so at full strength the black text
        // could not be read against it.
        row.Mark!.Get<UiImage>()!.Alpha = 0.2f;
        return face.SceneObject.Add<UiDropDown>(drop =>
            (drop.Face, drop.Caption, drop.List, drop.Item) = (face, caption, list.SceneObject, row));
    }
}
