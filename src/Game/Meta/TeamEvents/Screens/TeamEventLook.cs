using System.Numerics;
using Tilewind.Meta.Races;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Screens;

/// <summary>Builds the parts shared by both team event screens. Positions are relative to the centre of the panel.</summary>
internal static class TeamEventLook
{
    public const string BackgroundSprite = "teamcoop_mainmodal_bg";

    /// <summary>The name of the picture that stands for an event in the team's chat.</summary>
    public const string MessageObject = "message_object";

    /// <summary>The height of the line with the info button and the countdown.</summary>
    public const float HeaderHeight = 724;

    public static readonly Vector2 PanelSize = new(984, 1720);
    public static readonly Vector2 PanelPlace = new(0, -26);

    /// <summary>Shows one of the templates of an event's look.</summary>
    public static void ShowPicture(this EventPictureRenderer renderer, TeamEvent teamEvent, string name) =>
        renderer.RefreshFromConfig<TeamCoopEventVisualConfig>(
            teamEvent.EventResourceId, name, TeamCoopEventVisualConfig.AssetName);

    public static void ShowTimeLeft(this ClockCountdownText clock, TeamEvent teamEvent, ILocalizationManager localization)
    {
        if (teamEvent.Finished)
            clock.SetAsFinished(localization);
        else
            clock.Init(localization, _ => teamEvent.GetTimeLeft());
    }

    public static LookButton FootButton(this UiBuilder ui, SceneObject panel, string name, string textId) =>
        ui.MainButton(panel, name, textId, 520, new(0, -724));

    /// <summary>A recess for a list, from a height down to the button at the foot.</summary>
    public static SceneObject ListRecess(this UiBuilder ui, SceneObject panel, float top, out float listHeight)
    {
        const float bottom = -628;
        listHeight = top - bottom - 16;
        return ui.Recess(panel, "Standings", new(TeamLook.RecessWidth, top - bottom), new(0, (top + bottom) / 2)).SceneObject;
    }
}
