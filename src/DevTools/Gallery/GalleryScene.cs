using System.Collections;
using System.Reflection;
using Engine.Content;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Gallery;

/// <summary>Shows a page marked with <see cref="GalleryPageAttribute"/>, or any template, without the game around it.</summary>
internal static class GalleryScene
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Light and dark parts both stand out against it.</summary>
    private const string GroundColor = "4f8a94";

    private static readonly Dictionary<string, Action<GallerySheet>> s_pages =
        FindPages().ToDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>The names of all pages, then those of all templates.</summary>
    public static IEnumerable<string> Names => s_pages.Keys.Order().Concat(Templates.Names.Order());

    /// <summary>Builds the page or template of this name; false when there is neither.</summary>
    public static bool TryShow(string name, ContentFolder content)
    {
        IConfig config = StageLevels.LoadConfig();
        if (s_pages.TryGetValue(name, out Action<GallerySheet>? build))
        {
            var sheet = new GallerySheet(AddCanvas(), content, config);
            sheet.Ground(GroundColor);
            build(sheet);
            return true;
        }

        if (Templates.Get(name) is not { } template)
            return false;

        LoadTexts(config);
        SceneObject canvas = AddCanvas();
        new GallerySheet(canvas, content, config).Ground(GroundColor);
        Templates.Copy(template, canvas.Transform, active: true);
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

    /// <summary>Gives the labels of the game's own templates the player's language.</summary>
    public static void LoadTexts(IConfig config) => new LocalizationManager(null).SetConfig(config, null);

    private static IEnumerable<(string, Action<GallerySheet>)> FindPages() =>
        from type in typeof(GalleryScene).Assembly.GetTypes()
        from method in type.GetMethods(Statics)
        from page in method.GetCustomAttributes<GalleryPageAttribute>()
        from variant in VariantsOf(page, type)
        select (variant.Name, (Action<GallerySheet>)(sheet => Run(method, [sheet, .. variant.Arguments])));

    private static IEnumerable<(string Name, IReadOnlyList<object> Arguments)> VariantsOf(GalleryPageAttribute page, Type owner)
    {
        if (page.Variants is null)
            return [(page.Name, page.Arguments)];

        var values = (IEnumerable)owner.GetProperty(page.Variants, Statics)!.GetValue(null)!;
        return values.Cast<object>().Select(value => ($"{page.Name}-{value}", (IReadOnlyList<object>)[value]));
    }

    private static void Run(MethodInfo page, object[] arguments) =>
        (page.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null) as Task)?.Forget();
}
