using Engine.Content;
using Engine.Scene;
using Engine.Ui;

namespace Tilewind.Desktop.Gallery;

/// <summary>One scene with everything that the engine can show, for whoever changes it.</summary>
internal static class GalleryScene
{
    public const string Name = "gallery";

    private const string WorkshopName = "workshop";

    /// <summary>Builds the scene of this name; false when the gallery has none.</summary>
    public static bool TryBuild(string name, ContentFolder content)
    {
        bool isWorkshop = string.Equals(name, WorkshopName, StringComparison.OrdinalIgnoreCase);
        if (!isWorkshop && !string.Equals(name, Name, StringComparison.OrdinalIgnoreCase))
            return false;

        var sheet = new GallerySheet(AddCanvas(), content);
        HarbourPage.Build(sheet);
        if (isWorkshop)
            WorkshopPage.Build(sheet.Part(WorkshopName), content);

        return true;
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
