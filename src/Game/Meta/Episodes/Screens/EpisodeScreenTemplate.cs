using System.Numerics;
using Tilewind.Content;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Episodes.Screens;

[Template("EpisodeScreen")]
internal static class EpisodeScreenTemplate
{
    private static readonly Vector2 s_sheet = new(1080, 1920);

    private static readonly string[] s_harbour =
    [
        "harbour-0-sky", "harbour-1-hills", "harbour-2-sea", "harbour-light-new", "harbour-3-quay", "harbour-bakery-new",
        "harbour-post-new", "harbour-cafe-old", "harbour-lamps-old", "harbour-boat-new", "harbour-pier-old", "harbour-8-shore",
    ];

    public static SceneObject Build(UiBuilder ui) => ui.Screen<EpisodeScreenViewPresenter>((view, screen) =>
    {
        SceneObject harbour = ui.Object(screen, "Harbour", s_sheet);
        foreach (string part in s_harbour)
            AddPart(ui, harbour, part);

        ui.Icon(screen, "Guide", "guide", 330, new(368, -346));
        LookButton level = ui.MainButton(screen, "LevelButton", "LEVEL_MODAL_GOOD_SUBTITLE", 560, new(0, -669));
        view._levelButton = level;
        view._levelButtonText = level.Label!.SceneObject.Get<LocalizedTextPro>()!;
        TopBarCounters.AddLives(ui, screen);
        TopBarCounters.AddStars(ui, screen, new(0, TopBarCounters.Height));
        TopBarCounters.AddCoins(ui, screen, new(384, TopBarCounters.Height), hasPlus: false);
    });

    /// <summary>Every part knows its place on the whole picture.</summary>
    private static void AddPart(UiBuilder ui, SceneObject harbour, string name)
    {
        if (LookPictures.Find(name) is not { } sprite || BuiltInContent.Folder?.FindAtlasOf(name) is not { } atlas)
            return;

        Vector2 corner = atlas.Pictures[name].Place;
        Vector2 middle = corner + (sprite.Size / 2) - (s_sheet / 2);
        ui.Image(harbour, name, sprite, sprite.Size, new(middle.X, -middle.Y)).CatchesPointer = false;
    }
}
