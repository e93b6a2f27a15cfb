/*
 * Finds a demonstration scene by name and builds it on a new canvas. The table starts with fixed
 * entries; the static constructor adds the numbered pages and one scene for each act of EffectShow
 * before the first lookup. TryBuild lays the harbour page first and then runs the chosen function
 * on the same sheet. Scenes that end in Forget are asynchronous and may still be loading when
 * TryBuild returns true.
 */
using Engine.Content;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui;
using Tilewind.Config;

namespace Tilewind.Desktop.Gallery;

/// <summary>Scenes with everything that the engine and the game's look can show, for whoever changes them.</summary>
internal static class GalleryScene
{
    /// <summary>
    /// Upper and lower case count as equal, so "Look" finds "look". The entry "gallery" adds
    /// nothing and leaves the harbour page alone.
    /// </summary>
    private static readonly Dictionary<string, Action<GallerySheet>> s_scenes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["gallery"] = static _ => { },
        ["workshop"] = static sheet => WorkshopPage.Build(sheet.Part("workshop")),
        ["look"] = static sheet => LookPage.Build(sheet.Root),
        ["look-cover"] = static sheet => CoverPage.Build(sheet.Root),
        ["level-menu"] = static sheet => LeaveLevelPage.Build(sheet, isLeaving: false),
        ["level-leave"] = static sheet => LeaveLevelPage.Build(sheet, isLeaving: true),
        ["level-leave-events"] = static sheet => LeaveLevelPage.Build(sheet, isLeaving: true, losesEvents: true),
        ["look-race"] = static sheet => RacePage.Build(sheet.Root),
        ["tiles"] = TilesPage.Build,
        ["success"] = static sheet => SuccessPage.ShowAsync(sheet, false, false).Forget(),
        ["success-ahead"] = static sheet => SuccessPage.ShowAsync(sheet, true, false).Forget(),
        ["success-challenge"] = static sheet => SuccessPage.ShowAsync(sheet, false, true).Forget(),
        ["look-store"] = static sheet => StorePage.Build(sheet.Root),
    };

    static GalleryScene()
    {
        for (int page = 1; page <= EffectsPage.Count; page++)
        {
            // A for loop has one variable for all its rounds. Without this copy, each function
            // would see its final value, Count + 1, when it runs later.
            int number = page;
            s_scenes[$"effects-{page}"] = sheet => EffectsPage.Build(sheet, number);
        }

        for (int goals = 1; goals <= GoalsPage.MostGoals; goals++)
        {
            int count = goals;
            s_scenes[$"goals-{goals}"] = sheet => GoalsPage.BuildAsync(sheet, count).Forget();
        }

        // A foreach loop has a new variable in each round, so this name needs no copy.
        foreach (string name in EffectShow.Names)
            s_scenes[$"effect-{name}"] = sheet => EffectShow.Build(sheet, name);
    }

    /// <summary>Builds the scene of this name; false when the gallery has none.</summary>
    public static bool TryBuild(string name, ContentFolder content, IConfig config)
    {
        // An unknown name returns before a canvas is made, so the scene stays as it was.
        if (!s_scenes.TryGetValue(name, out Action<GallerySheet>? build))
            return false;

        var sheet = new GallerySheet(AddCanvas(), content, config);
        HarbourPage.Build(sheet);
        build(sheet);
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
