using System.Numerics;
using Engine.Motion;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Builds the parts of the team screen. Positions are relative to the centre of the panel.</summary>
internal static class TeamLook
{
    /// <summary>The width of the recess that holds a list.</summary>
    public const float RecessWidth = 896;

    public const float RowWidth = 856;

    public static readonly Vector2 PanelSize = new(984, 1536);
    public static readonly Vector2 PanelPlace = new(0, 28);

    public static readonly TextStyle Title = new(54, LookColors.Ink) { IsHeading = true };

    /// <summary>Adds a hidden overlay: a dimmer, and a panel with a close button.</summary>
    /// <param name="titleId">Null for a panel without a ribbon.</param>
    public static T Sheet<T>(this UiBuilder ui, SceneObject root, string? titleId, Vector2 size, Action<T, SceneObject> build)
        where T : TeamSheet, new()
    {
        SceneObject overlay = ui.Object(root, typeof(T).Name);
        T sheet = overlay.Add<T>();
        sheet._group = overlay.Add<UiGroup>();
        ui.Dimmer(overlay);
        SceneObject panel = ui.Panel(overlay, "Panel", size, PanelPlace).SceneObject;
        if (titleId is not null)
            ui.Ribbon(panel, titleId);

        sheet._panel = panel;
        build(sheet, panel);
        sheet._closeButton = ui.CloseButton(panel);
        overlay.SetActive(false);
        return sheet;
    }

    /// <summary>
    /// A left-aligned line for what players have written: it knows no markup, and is cut where it does not fit.
    /// </summary>
    public static UiText PlayerText(this UiBuilder ui, SceneObject parent, string name, TextStyle style, float width, Vector2 at)
    {
        UiText text = ui.Value(parent, name, "", style, new(width, style.Size * 1.5f), at, TextAlignment.MiddleLeft);
        (text.IsRich, text.Overflow) = (false, TextOverflow.Ellipsis);
        return text;
    }

    /// <summary>A column of rows that scrolls in a recess.</summary>
    public static UiScrollView RecessedList(this UiBuilder ui, SceneObject parent, string name, float height, float y)
    {
        SceneObject recess = ui.ListRecess(parent, name, new(RecessWidth, height), new(0, y)).SceneObject;
        UiScrollView list = ui.ScrollList(recess, "List", new(RecessWidth, height - 12), new(0, -2), spacing: 16);
        list.Content!.SceneObject.Get<UiColumn>()!.Padding = new Edges(20, 18, 20, 24);
        return list;
    }

    /// <summary>A hidden row that can be tapped, to be copied into a <see cref="RecessedList"/>.</summary>
    public static SceneObject RowTemplate(this UiBuilder ui, SceneObject parent, string name, float height)
    {
        UiImage face = ui.Piece(parent, name, "row", new(RowWidth, height));
        face.SceneObject.KeepSize(RowWidth, height);
        face.SceneObject.Add<UiButton>(button => button.Face = face);
        face.SceneObject.SetActive(false);
        return face.SceneObject;
    }

    /// <summary>The guide with a text in a bubble, for the middle of an empty list. Returns their parent.</summary>
    public static SceneObject GuideNote(this UiBuilder ui, SceneObject parent, string name, string textId, out UiText text)
    {
        SceneObject note = ui.Object(parent, name);
        text = ui.Bubble(note, "Bubble", textId, new(680, 190), new(0, 70));
        ui.Icon(note, "Guide", "guide", 340, new(0, -240));
        return note;
    }

    /// <summary>Adds a turning pinwheel, hidden.</summary>
    public static SceneObject Spinner(this UiBuilder ui, SceneObject parent, float size = 120, Vector2? at = null)
    {
        SceneObject spinner = ui.Icon(parent, "Spinner", "pinwheel", size, at).SceneObject;
        spinner.Add<TurningWheel>();
        spinner.SetActive(false);
        return spinner;
    }

    /// <summary>Removes the rows of a list and scrolls it to the top.</summary>
    public static void ClearRows(this UiScrollView list)
    {
        foreach (Transform row in list.Content!.Children.ToArray())
            row.SceneObject.DestroyNow();

        list.StopMovement();
        list.Content.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Places a part by its top left corner, measured right and down from that of its parent.</summary>
    public static void PlaceAt(this Transform part, float left, float top, float width, float height)
    {
        var rect = (UiRect)part;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.UnitY;
        rect.SizeDelta = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(left, -top);
    }

    /// <summary>Like <see cref="PlaceAt"/>, for a part that grows and shrinks around its middle.</summary>
    public static void PlaceCenteredAt(this Transform part, float left, float top, float width, float height)
    {
        part.PlaceAt(left + (width / 2), top + (height / 2), width, height);
        ((UiRect)part).Pivot = new Vector2(0.5f);
    }

    /// <summary>Scales a part to a peak and back to its normal size.</summary>
    public static void Pulse(this Transform part, float peakScale, double seconds)
    {
        part.StopTweens();
        Tweens.Value(0, MathF.PI, seconds, angle => part.LocalScale = new(float.Lerp(1, peakScale, MathF.Sin(angle))), part)
            .WithEase(Ease.Linear);
    }
}
