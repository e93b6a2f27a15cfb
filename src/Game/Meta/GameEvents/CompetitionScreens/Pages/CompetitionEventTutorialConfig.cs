/*
 * Builds a page with no title or text of its own, just an empty layout object whose
 * GameEventReplaceableGo lets CompetitionEventTutorialContent bring in the layout of the event
 * that CompetitionEventTutorialModel passes.
 */
using Tilewind.Ui.Effects;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

[DataAsset(Name)]
internal static class CompetitionEventTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_CompetitionEvent";

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.Root("EventPage");
        page.Add<CompetitionEventTutorialContent>(
            content => content._replaceableGo = ui.Object(page, "Layout").Add<GameEventReplaceableGo>());
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
