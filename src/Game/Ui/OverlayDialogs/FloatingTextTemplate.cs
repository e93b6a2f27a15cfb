/*
 * Builds the object tree of a floating text and hands its parts to a DynamicFloatingTextEffect,
 * whose curves and width limits are set here as well. Both variants share one layout; the name
 * passed to Build decides the background piece, its scale and the text style.
 */
using Tilewind.Content;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>A short text that floats on a dark plate, or in a cream bubble on the episode screen.</summary>
[TemplateFamily]
internal static class FloatingTextTemplate
{
    private const float Height = 96;
    private const int LeastWidth = 260;
    private const int LargestWidth = 900;

    public static IReadOnlyList<string> Names { get; } =
        [GenericResKeys.FloatingTextPrefab, GenericResKeys.FloatingTextEpisodePrefab];

    public static SceneObject Build(UiBuilder ui, string name)
    {
        // Any other name gives the dark plate.
        bool isBubble = name == GenericResKeys.FloatingTextEpisodePrefab;
        TextStyle style = (isBubble ? TextStyle.Body : TextStyle.Plate) with { Size = 38 };
        SceneObject dialog = ui.Root(size: new(0, 0));
        SceneObject root = ui.Object(dialog, "Root", new(LeastWidth, Height));
        UiImage ground = ui.Piece(root, "Ground", isBubble ? "bubble" : "tooltip", scale: isBubble ? 0.8f : 1);
        ground.CatchesPointer = false;
        // The ground is a child of the row's object, so without this the row would place it beside
        // the text as another item.
        ground.SceneObject.Add<UiLayoutItem>(item => item.IgnoresLayout = true);
        UiRow row = root.Add<UiRow>(line => (line.Padding, line.Alignment) = (new(36, 0, 36, 0), Alignment.MiddleCenter));
        UiText text = ui.Label(root, "Text", "LEVEL_UNLOCK_BASE", style, new(200, Height));
        dialog.Add<DynamicFloatingTextEffect>(effect =>
        {
            effect._rootObject = root.Transform;
            effect._background = ground.SceneObject;
            effect._containerLayoutGroup = row;
            effect._floatingText = text;
            // Relies on ui.Label having added a LocalizedTextPro to the text's object.
            effect._floatingTextLocalized = text.SceneObject.Get<LocalizedTextPro>()!;
            effect._fadingImages = [ground];
            effect._minContainerWidth = LeastWidth;
            effect._maxContainerWidth = LargestWidth;
            effect._useLocalCoordsToMove = true;
            effect._duration = 2;
            // Taken as shares of the duration of 2, the text fades in until 0.16, stays opaque
            // until 1.7 and is gone at 2.
            effect._alphaCurve = Curve.Lines((0, 0), (0.08f, 1), (0.85f, 1), (1, 0));
            effect._verticalPositionCurve = Curve.Lines((0, 0), (1, 60));
        });
        return dialog;
    }
}
