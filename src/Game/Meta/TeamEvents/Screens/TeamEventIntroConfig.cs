/*
 * Builds the modal settings of the intro: a visible timer and a content prefab with one empty
 * event picture, which TeamEventIntroModel.OnShow fills for its event.
 */
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.TeamEvents.Screens;

[DataAsset(Name)]
internal static class TeamEventIntroConfig
{
    public const string Name = "GenericInfoModalConfig_TeamEventIntro";

    public static GenericInfoModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject root = ui.Root("TeamEventIntro", InfoPictures.Size);
        ui.EventPicture(root, "Picture");
        return new GenericInfoModalConfig { ContentPrefab = root, ShowTimer = true };
    }
}
