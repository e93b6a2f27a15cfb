using System.Numerics;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Ui.Look;

/// <summary>Builds buttons.</summary>
public static class LookButtons
{
    /// <summary>The height that the picture of a button was drawn for.</summary>
    private const float NaturalHeight = 134;

    private const float RoundNaturalSize = 128;

    private const float SmallestTouchSize = 96;

    /// <summary>The offset of a button's content above the centre, which compensates for the shadow below the face.</summary>
    private const float FaceRise = 0.045f;

    /// <summary>A button is one line, so its text shrinks further than others.</summary>
    private const float SmallestTextShare = 0.45f;

    /// <summary>A button with a text, a picture, or both side by side.</summary>
    public static LookButton Button(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string textId,
        Vector2? size = null,
        Vector2? at = null,
        ButtonKind kind = ButtonKind.Primary,
        string? icon = null)
    {
        Vector2 body = size ?? new Vector2(400, 112);
        UiImage face = ui.Piece(parent, name, PictureOf(kind), body, at, body.Y / NaturalHeight);
        var margins = new Vector2(body.Y * (icon is null ? 0.5f : 0.32f), 0);
        SceneObject content = ui.Object(face.SceneObject, "Content", body - margins, new Vector2(0, body.Y * FaceRise));
        content.Add<UiRow>(row => (row.Spacing, row.Alignment) = (12, Alignment.MiddleCenter));
        float textSize = Math.Clamp(MathF.Round(body.Y * 0.5f), 30, 76);
        if (icon is not null)
        {
            textSize = Math.Min(textSize, body.X * 0.24f);
            float iconSize = Math.Min(body.Y * 0.52f, body.X * 0.25f);
            ui.Icon(content, "Icon", icon, iconSize).SceneObject.KeepSize(iconSize);
        }

        TextStyle style = StyleOf(kind) with { Size = textSize, SmallestShare = SmallestTextShare };
        if (body.Y < 120)
            style = style with { EdgeWidth = 4, Drop = 3 };

        UiText label = ui.Label(content, "Text", textId, style, body);
        LookButton button = ui.AddPress(face.SceneObject, face, label, style);
        button._kind = kind;
        return button;
    }

    /// <summary>The picture of a small button, for a card that is itself the button.</summary>
    public static UiText ButtonFace(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string textId,
        Vector2 size,
        Vector2? at = null,
        ButtonKind kind = ButtonKind.Primary)
    {
        UiImage face = ui.Piece(parent, name, PictureOf(kind), size, at, size.Y / NaturalHeight);
        face.CatchesPointer = false;
        TextStyle style = StyleOf(kind) with
        {
            Size = MathF.Round(size.Y * 0.5f),
            SmallestShare = SmallestTextShare,
            EdgeWidth = 4,
            Drop = 3,
        };
        Vector2 room = size - new Vector2(size.Y * 0.5f, 0);
        return ui.Label(face.SceneObject, "Text", textId, style, room, new Vector2(0, size.Y * FaceRise));
    }

    /// <summary>Adds the screen's main button, which pulses after a period without input.</summary>
    public static LookButton MainButton(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string textId,
        float width = 534,
        Vector2? at = null,
        string? icon = null)
    {
        LookButton button = ui.Button(parent, name, textId, new Vector2(width, 162), at, icon: icon);
        button.SceneObject.Add<IdleBreath>();
        return button;
    }

    /// <summary>A round button of the frame's colour with a picture.</summary>
    public static LookButton RoundButton(
        this UiBuilder ui, SceneObject parent, string name, string icon, float size = 128, Vector2? at = null)
    {
        var body = new Vector2(size, size * 1.016f);
        UiImage face = ui.Piece(parent, name, "button-round", body, at, size / RoundNaturalSize);
        ui.Icon(face.SceneObject, "Icon", icon, size * 0.64f, new Vector2(0, size * 0.04f));
        return ui.AddPress(face.SceneObject, face);
    }

    /// <summary>A picture that is a button of its own.</summary>
    public static LookButton IconButton(
        this UiBuilder ui, SceneObject parent, string name, string icon, float size = 96, Vector2? at = null)
    {
        UiImage face = ui.Icon(parent, name, icon, size, at);
        face.CatchesPointer = true;
        return ui.AddPress(face.SceneObject, face);
    }

    /// <summary>The cross on the upper right corner of a panel.</summary>
    public static LookButton CloseButton(this UiBuilder ui, SceneObject panel)
    {
        LookButton button = ui.IconButton(panel, "CloseButton", "close", 122);
        button.Rect.AnchorMin = button.Rect.AnchorMax = Vector2.One;
        button.Rect.AnchoredPosition = new Vector2(-22, -11);
        button.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        return button;
    }

    /// <summary>Takes the tap sound from a button whose handler plays a sound of its own. The haptic knock stays.</summary>
    public static LookButton WithoutTapSound(this LookButton button)
    {
        button.SceneObject.Get<ButtonSound>()!._soundIdToPlayOnClick = "";
        return button;
    }

    /// <summary>Keeps a picture's size in a row that shrinks its texts.</summary>
    internal static void KeepSize(this SceneObject icon, float size) => icon.KeepSize(size, size);

    /// <summary>Keeps the size of anything else in a row.</summary>
    internal static void KeepSize(this SceneObject item, float width, float height) => item.Add<UiLayoutItem>(needs =>
    {
        needs.MinWidth = needs.PreferredWidth = width;
        needs.MinHeight = needs.PreferredHeight = height;
    });

    internal static string PictureOf(ButtonKind kind) => "button-" + kind.ToString().ToLowerInvariant();

    internal static TextStyle StyleOf(ButtonKind kind) => kind switch
    {
        ButtonKind.Secondary => TextStyle.Blue,
        ButtonKind.Danger => TextStyle.Red,
        _ => TextStyle.Green,
    };

    /// <summary>Adds an invisible area that receives touches.</summary>
    public static UiImage TouchArea(this UiBuilder ui, SceneObject owner, Vector2? size = null)
    {
        UiImage area = ui.Image(owner, "TouchArea", null, size);
        area.Alpha = 0;
        return area;
    }

    private static LookButton AddPress(
        this UiBuilder ui, SceneObject owner, UiImage face, UiText? label = null, TextStyle? style = null)
    {
        // Small pictures are hard to hit.
        Vector2 size = Vector2.Max(((UiRect)owner.Transform).SizeDelta, new Vector2(SmallestTouchSize));
        if (size != ((UiRect)owner.Transform).SizeDelta)
            ui.TouchArea(owner, size);

        owner.Add<UiPressLook>();
        owner.Add<ButtonSound>();
        return owner.Add<LookButton>(button =>
        {
            button.Face = face;
            button._label = label;
            button._style = style;
            button._picture = face.Sprite;
        });
    }
}
