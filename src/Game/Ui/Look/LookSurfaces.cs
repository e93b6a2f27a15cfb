using System.Numerics;

namespace Tilewind.Ui.Look;

/// <summary>Builds panels, rows and other backgrounds.</summary>
public static class LookSurfaces
{
    /// <summary>How far the ribbon stands above the upper edge of its panel.</summary>
    private const float RibbonRise = 62;

    private const float RibbonHeight = 130;

    /// <summary>The paper in its enamel frame.</summary>
    public static UiImage Panel(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        Vector2 size,
        Vector2? at = null,
        PanelKind kind = PanelKind.Normal) =>
        ui.Piece(parent, name, "panel" + Suffix(kind), size, at);

    /// <summary>The title on the upper edge of a panel.</summary>
    public static UiText Ribbon(
        this UiBuilder ui, SceneObject panel, string titleId, float width = 640, PanelKind kind = PanelKind.Normal)
    {
        UiImage ribbon = ui.Piece(panel, "Ribbon", "ribbon" + Suffix(kind), new Vector2(width, RibbonHeight), scale: 1);
        ribbon.CatchesPointer = false;
        ribbon.Rect.AnchorMin = ribbon.Rect.AnchorMax = new Vector2(0.5f, 1);
        ribbon.Rect.AnchoredPosition = new Vector2(0, RibbonRise - (RibbonHeight / 2));
        TextStyle style = RibbonStyleOf(kind);
        return ui.Label(ribbon.SceneObject, "Title", titleId, style, new Vector2(width - 80, RibbonHeight), new Vector2(0, 7));
    }

    /// <summary>Adds a recessed area to a panel.</summary>
    public static UiImage Recess(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null) =>
        ui.Piece(parent, name, "panel-inner", size, at);

    /// <summary>A recess with rays, for something that is offered or at stake.</summary>
    public static UiImage LitRecess(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        UiImage recess = ui.Recess(parent, name, size, at);
        SceneObject room = ui.Object(recess.SceneObject, "Room", size - new Vector2(8));
        room.Add<UiClip>(static clip => clip.Radius = 26);
        ui.Icon(room, "Rays", "rays", 1150).Alpha = 0.9f;
        return recess;
    }

    /// <summary>A recess for a list. Faint postmarks fill it while the list is short.</summary>
    public static UiImage ListRecess(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        UiImage recess = ui.Recess(parent, name, size, at);
        SceneObject room = ui.Object(recess.SceneObject, "Room", size - new Vector2(24));
        room.Add<UiClip>(static clip => clip.Radius = 24);
        ui.Postmarks(room, size.X - 40);
        return recess;
    }

    /// <summary>Faint postmarks for an area of paper that would look empty.</summary>
    public static UiImage Postmarks(this UiBuilder ui, SceneObject parent, float width, Vector2? at = null)
    {
        const float ratio = 1120f / 820;
        UiImage postmarks = ui.Image(parent, "Postmarks", LookPictures.Find("postmarks"), new Vector2(width, width * ratio), at);
        postmarks.CatchesPointer = false;
        return postmarks;
    }

    /// <summary>A rounded area of one colour, which cuts off what is put into it.</summary>
    public static UiImage Rounded(
        this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2 at, float radius, Tint? color = null)
    {
        SceneObject area = ui.Object(parent, name, size, at);
        area.Add<UiClip>(clip => clip.Radius = radius);
        return area.Add<UiImage>(ground => (ground.Color, ground.CatchesPointer) = (color ?? Tint.White, false));
    }

    /// <summary>A card for one entry of a list; the player's own is green.</summary>
    public static UiImage Row(
        this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null, bool isOwn = false)
    {
        UiImage row = ui.Piece(parent, name, isOwn ? "row-own" : "row", size, at);
        row.SceneObject.Add<RowEntrance>();
        return row;
    }

    /// <summary>A small dark plate for times and for texts over a scene.</summary>
    public static UiText Plate(
        this UiBuilder ui, SceneObject parent, string name, string textId, float width, Vector2? at = null)
    {
        const float height = 46;
        UiImage plate = ui.Piece(parent, name, "tooltip", new Vector2(width, height), at, scale: 0.46f);
        plate.CatchesPointer = false;
        return ui.Label(plate.SceneObject, "Text", textId, TextStyle.Plate, new Vector2(width - 16, height));
    }

    /// <summary>A dark plate with a clock.</summary>
    public static UiText TimePlate(
        this UiBuilder ui, SceneObject parent, string name, string time, float width = 208, Vector2? at = null)
    {
        const float height = 58;
        UiImage plate = ui.Piece(parent, name, "tooltip", new Vector2(width, height), at, scale: 0.5f);
        plate.CatchesPointer = false;
        ui.Icon(plate.SceneObject, "Clock", "clock", 54, new Vector2(38 - (width / 2), 2));
        TextStyle style = TextStyle.Plate with { Size = 34 };
        return ui.Value(plate.SceneObject, "Text", time, style, new Vector2(width - 84, height), new Vector2(30, 0));
    }

    /// <summary>An explanation in a dark bubble whose tail points down.</summary>
    public static UiText Tooltip(
        this UiBuilder ui, SceneObject parent, string name, string textId, Vector2 size, Vector2? at = null, float tailAt = 0)
    {
        UiImage tooltip = ui.Piece(parent, name, "tooltip", size, at);
        UiImage tail = ui.Icon(tooltip.SceneObject, "Tail", "tooltip-tail", 64, new Vector2(tailAt, -(size.Y / 2) - 14));
        tail.Rect.SizeDelta = new Vector2(64, 40);
        TextStyle style = TextStyle.Plate with { Size = 34 };
        return ui.Paragraph(tooltip.SceneObject, "Text", textId, style, size - new Vector2(48, 24));
    }

    /// <summary>Adds a speech bubble whose tail points down and to the right.</summary>
    public static UiText Bubble(
        this UiBuilder ui, SceneObject parent, string name, string textId, Vector2 size, Vector2? at = null, float tailAt = 0)
    {
        UiImage bubble = ui.Piece(parent, name, "bubble", size, at);
        UiImage tail = ui.Icon(bubble.SceneObject, "Tail", "bubble-tail", 62, new Vector2(tailAt, -(size.Y / 2) - 20));
        tail.Rect.SizeDelta = new Vector2(62, 52);
        return ui.Paragraph(bubble.SceneObject, "Text", textId, TextStyle.Body, size - new Vector2(44, 20));
    }

    /// <summary>Adds a dimmer that darkens what is behind it and blocks touches.</summary>
    public static UiImage Dimmer(this UiBuilder ui, SceneObject parent) =>
        ui.Image(parent, "Dimmer", LookPictures.Find("dimmer"));

    internal static TextStyle RibbonStyleOf(PanelKind kind) => kind switch
    {
        PanelKind.Hard => TextStyle.HardRibbon,
        PanelKind.SuperHard => TextStyle.SuperHardRibbon,
        _ => TextStyle.Ribbon,
    };

    private static string Suffix(PanelKind kind) => kind switch
    {
        PanelKind.Hard => "-hard",
        PanelKind.SuperHard => "-super",
        _ => "",
    };
}
