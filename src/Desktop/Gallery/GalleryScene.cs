using Engine.Content;
using Engine.Scene;
using Engine.Ui;

namespace Tilewind.Desktop.Gallery;

/// <summary>One scene with everything that the engine can show, for whoever changes it.</summary>
internal static class GalleryScene
{
    public const string Name = "gallery";

    public static void Build(ContentFolder content)
    {
        var sheet = new GallerySheet(AddCanvas(), content);
        HarbourPage.Build(sheet);
    }

    /// <summary>A canvas of 1080 x 1920, whatever the size of the window.</summary>
    public static SceneObject AddCanvas()
    {
        var canvas = new SceneObject("Canvas", ui: true);
        canvas.Add<UiScaler>();
        canvas.Add<UiCanvas>();
        return canvas;
    }
}
