using System.Globalization;
using System.Numerics;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Debugging.Kit;

/// <summary>The colours of the debug tools, and their parts that lie outside any <see cref="DebugRows"/>.</summary>
internal static class DebugLayout
{
    public const float FontSize = 34;

    private const float FadedAlpha = 0.35f;

    public static readonly Tint Ground = Tint.Parse("15232B");
    public static readonly Tint Card = Tint.Parse("243943");
    public static readonly Tint ButtonFace = Tint.Parse("A9CFDC");
    public static readonly Tint FieldFace = Tint.Parse("F6F4EC");
    public static readonly Tint Accent = Tint.Parse("FFC444");
    public static readonly Tint Red = new(1, 0, 0);
    public static readonly Tint Green = new(0, 1, 0);

    private static readonly UiBuilder s_ui = new();

    /// <summary>Creates a canvas that fills the screen; without a parent it is a root of the scene.</summary>
    public static SceneObject Canvas(Transform? parent, string name, int order)
    {
        var canvas = new SceneObject(name, parent, ui: true);
        ((UiRect)canvas.Transform).Fill();
        canvas.Add<UiCanvas>(added => (added.Order, added.OverridesOrder) = (order, true));
        canvas.Add<UiScaler>();
        return canvas;
    }

    /// <summary>Creates a plain area that takes the taps on it. Without a size it fills its parent.</summary>
    public static UiImage Plate(SceneObject parent, string name, Tint color, Vector2? size = null, Vector2? at = null)
    {
        UiImage plate = s_ui.Image(parent, name, null, size, at);
        plate.Color = color;
        return plate;
    }

    /// <summary>Creates a small button that opens a tool, at a distance from a point of its parent.</summary>
    /// <param name="anchor">The point, from (0, 0) at the parent's lower left corner to (1, 1) at its upper right.</param>
    public static UiButton Handle(SceneObject parent, string text, Vector2 anchor, Vector2 at, Action onClick, float width = 130)
    {
        UiButton button = s_ui.PlainButton(parent, text, text, new Vector2(width, 60));
        (button.Rect.AnchorMin, button.Rect.AnchorMax, button.Rect.AnchoredPosition) = (anchor, anchor, at);
        button.Face!.Color = Accent;
        button.Clicked.Add(onClick);
        return button;
    }

    extension(UiControl control)
    {
        /// <summary>Lets the control take taps, or fades it.</summary>
        public void SetUsable(bool isUsable) =>
            (control.Interactable, control.Face!.Alpha) = (isUsable, isUsable ? 1 : FadedAlpha);
    }

    extension(UiButton button)
    {
        public UiText Caption => button.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
    }

    extension(UiInputField input)
    {
        /// <summary>The whole number in the field, or null if its text is none.</summary>
        public int? Number =>
            int.TryParse(input.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;
    }

    extension(SceneObject part)
    {
        public void FlipActive() => part.SetActive(!part.ActiveSelf);

        /// <summary>Draws the part above the screen, its HUD and its speech bubbles, but below the modals.</summary>
        public void RaiseAboveScreen() =>
            part.Add<UiCanvas>(static canvas => (canvas.OverridesOrder, canvas.Order) = (true, CanvasOrder.Modals - 1));
    }
}
