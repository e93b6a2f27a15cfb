using System.Numerics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Look;

/// <summary>
/// Builds dialogs that stand in for those of a platform. They are plain, so that nobody takes them for a part of the game.
/// </summary>
public static class LookSheets
{
    public const float ContentWidth = 800;
    public const float ButtonHeight = 108;

    public static readonly TextStyle SheetText = new(36, Tint.Parse("22282E"));
    public static readonly TextStyle SheetNote = new(34, Tint.Parse("5B6670"));

    private const float Margin = 60;
    private const float SheetRadius = 56;
    private const float ControlRadius = 30;
    private static readonly Tint s_control = Tint.Parse("E6EAEE");
    private static readonly Tint s_accent = Tint.Parse("2F5F8F");

    /// <summary>Adds a dimmer above the whole game and a white sheet on it. Returns the sheet.</summary>
    public static SceneObject SystemSheet(this UiBuilder ui, SceneObject root, float height)
    {
        root.Add<UiCanvas>(static canvas => (canvas.Order, canvas.OverridesOrder) = (CanvasOrder.Curtain + 1, true));
        root.Add<UiScaler>();
        ui.Image(root, "Dimmer", null).Color = Tint.Black.WithAlpha(0.6f);
        var size = new Vector2(ContentWidth + (2 * Margin), height);
        UiImage sheet = ui.Rounded(root, "Sheet", size, default, SheetRadius, Tint.Parse("FBFCFD"));
        sheet.CatchesPointer = true;
        return sheet.SceneObject;
    }

    /// <summary>The emblem of the game, as a platform shows that of an application.</summary>
    public static SceneObject AppIcon(this UiBuilder ui, SceneObject parent, float size, Vector2? at = null)
    {
        SceneObject icon = ui.Rounded(parent, "AppIcon", new Vector2(size), at ?? default, size * 0.24f).SceneObject;
        icon.Add<UiGradient>(static sky => sky.Gradient = new ColorGradient(Tint.Parse("43D6C9"), Tint.Parse("0E7A90")));
        ui.Icon(icon, "Pinwheel", "pinwheel", size * 0.76f);
        return icon;
    }

    /// <summary>A flat button. The main one is dark.</summary>
    public static UiButton SheetButton(
        this UiBuilder ui, SceneObject parent, string name, string textId, float width, Vector2? at = null, bool isMain = false)
    {
        var size = new Vector2(width, ButtonHeight);
        UiImage plate = ui.Rounded(parent, name, size, at ?? default, ControlRadius, isMain ? s_accent : s_control);
        plate.CatchesPointer = true;
        TextStyle style = isMain ? SheetText with { Size = 40, Color = Tint.White } : SheetText;
        ui.Label(plate.SceneObject, "Text", textId, style).IsRich = false;
        plate.SceneObject.Add<UiPressLook>();
        return plate.SceneObject.Add<UiButton>(button => button.Face = plate);
    }

    /// <summary>Two buttons that share a line.</summary>
    public static (UiButton Left, UiButton Right) SheetButtons(
        this UiBuilder ui, SceneObject parent, (string Name, string TextId) left, (string Name, string TextId) right, float y = 0,
        bool isRightMain = false)
    {
        const float gap = 24;
        const float width = (ContentWidth - gap) / 2;
        var place = new Vector2((width + gap) / 2, y);
        return (
            ui.SheetButton(parent, left.Name, left.TextId, width, place with { X = -place.X }),
            ui.SheetButton(parent, right.Name, right.TextId, width, place, isRightMain));
    }
}
