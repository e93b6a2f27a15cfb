using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Screens;

/// <summary>The harbour out of focus, behind the board in every place that has no background of its own.</summary>
[Template(Name)]
internal static class LevelBackgroundTemplate
{
    public const string Name = "LevelBackgroundPrefab";

    // A bit larger than the screen, so that its soft edge lies outside.
    private static readonly Vector2 s_size = new(1160, 2062);

    public static SceneObject Build(UiBuilder ui) => Build(ui, "loading-harbour");

    public static SceneObject Build(UiBuilder ui, string picture)
    {
        SceneObject root = ui.Root();
        ui.Image(root, "Place", LookPictures.Find(picture), s_size).CatchesPointer = false;
        UiImage shade = ui.Image(root, "Shade", null);
        (shade.Color, shade.CatchesPointer) = (Tint.Parse("141038").WithAlpha(0.3f), false);
        return root;
    }
}
