using Engine.Content;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui;

namespace Tilewind.Desktop.Gallery;

/// <summary>Scenes with everything that the engine and the game's look can show, for whoever changes them.</summary>
internal static class GalleryScene
{
    public const string Name = "gallery";

    private static readonly Dictionary<string, Action<GallerySheet, ContentFolder>> s_scenes =
        new(StringComparer.OrdinalIgnoreCase)
    {
        [Name] = static (_, _) => { },
        ["workshop"] = static (sheet, content) => WorkshopPage.Build(sheet.Part("workshop"), content),
        ["look"] = static (sheet, _) => LookPage.Build(sheet.Root),
        ["look-start"] = static (sheet, _) => StartLevelPage.Build(sheet.Root),
        ["look-cover"] = static (sheet, _) => CoverPage.Build(sheet.Root),
        ["level-menu"] = static (sheet, _) => LeaveLevelPage.Build(sheet.Root, isLeaving: false),
        ["level-leave"] = static (sheet, _) => LeaveLevelPage.Build(sheet.Root, isLeaving: true),
        ["level-leave-events"] = static (sheet, _) => LeaveLevelPage.Build(sheet.Root, isLeaving: true, losesEvents: true),
        ["look-race"] = static (sheet, _) => RacePage.Build(sheet.Root),
        ["tiles"] = static (sheet, content) => TilesPage.Build(sheet, content),
        ["success"] = static (sheet, _) => SuccessPage.ShowAsync(sheet.Root, false, false).Forget(),
        ["success-ahead"] = static (sheet, _) => SuccessPage.ShowAsync(sheet.Root, true, false).Forget(),
        ["success-challenge"] = static (sheet, _) => SuccessPage.ShowAsync(sheet.Root, false, true).Forget(),
        ["look-store"] = static (sheet, _) => StorePage.Build(sheet.Root),
    };

    static GalleryScene()
    {
        for (int page = 1; page <= EffectsPage.Count; page++)
        {
            int number = page;
            s_scenes[$"effects-{page}"] = (sheet, content) => EffectsPage.Build(sheet, content, number);
        }

        for (int goals = 1; goals <= GoalsPage.MostGoals; goals++)
        {
            int count = goals;
            s_scenes[$"goals-{goals}"] = (sheet, _) => GoalsPage.BuildAsync(sheet, count).Forget();
        }

        foreach (string name in EffectShow.Names)
            s_scenes[$"effect-{name}"] = (sheet, content) => EffectShow.Build(sheet, content, name);
    }

    /// <summary>Builds the scene of this name; false when the gallery has none.</summary>
    public static bool TryBuild(string name, ContentFolder content)
    {
        if (!s_scenes.TryGetValue(name, out Action<GallerySheet, ContentFolder>? build))
            return false;

        var sheet = new GallerySheet(AddCanvas(), content);
        HarbourPage.Build(sheet);
        build(sheet, content);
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
