/*
 * Registers three pictures under the names that the intro, the event screen and the chat message
 * look them up by. AddTeams puts the same animated figure into the first two; the message picture
 * stays a plain icon.
 */
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.TeamEvents.Battle;
using Tilewind.Meta.TeamEvents.Screens;

namespace Tilewind.Meta.TeamEvents.Looks;

/// <summary>The look of the battle: two teams of penguins pull a rope on a beach.</summary>
[DataAsset(Uid + "_" + TeamCoopEventVisualConfig.AssetName)]
internal static class TugOfWarLook
{
    public const string Uid = "tugofwar";

    public static TeamCoopEventVisualConfig Build()
    {
        var ui = new UiBuilder();
        var look = new TeamCoopEventVisualConfig();
        look.Add(TeamEventIntroModel.EventPictureName, AddTeams(ui, ui.FillingIcon("tugofwar_intro"), y: -96));
        look.Add(TeamVsTeamMainPresenter.EventPictureName, AddTeams(ui, ui.Root("Teams"), y: -28));
        look.Add(TeamEventLook.MessageObject, ui.FillingIcon("tugofwar_hud_icon"));
        return look;
    }

    private static SceneObject AddTeams(UiBuilder ui, SceneObject picture, float y)
    {
        // The figure sits in a child object, so y moves the teams alone and the picture keeps its
        // place.
        ui.Object(picture, "Teams", new(780, 220), new(0, y)).AddFigure("TugOfWar", "pull");
        return picture;
    }
}
