/*
 * Builds the victory page: a title, an empty holder and a message below it.
 * GameEventVictoryContent later copies the event's victory picture into the holder and sets the
 * message text. GameEventVictoryModel selects the page through Name.
 */
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

[DataAsset(Name)]
internal static class GameEventVictoryConfig
{
    public const string Name = "GenericTutorialModalConfig_GameEventVictory";

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("GAMEEVENT_VICTORY_TITLE");
        page.Add<GameEventVictoryContent>(content =>
        {
            content._victoryViewHolder = ui.Object(page, "Victory").Transform;
            content._messageText =
                ui.Paragraph(page, "Message", "", TeamLook.Title with { Size = 48 }, new(800, 200), new(0, -310)).Localized();
        });
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
