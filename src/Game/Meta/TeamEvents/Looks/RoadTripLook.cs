/*
 * Builds the pictures of one co-op event in code: the chest views for its milestones, an intro
 * scene with a van and a floating chest, and an icon for messages.
 */
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.TeamEvents.Looks;

/// <summary>The look of the co-op: a camper van on a mountain road.</summary>
[DataAsset(Uid + "_" + TeamCoopEventVisualConfig.AssetName)]
internal static class RoadTripLook
{
    /// <summary>
    /// This has to stay a constant, because the attribute above builds its key from it and accepts
    /// only constant expressions.
    /// </summary>
    public const string Uid = "roadtrip";
    public const string Van = "RoadTripVan";

    public static TeamCoopEventVisualConfig Build()
    {
        var ui = new UiBuilder();
        // The overrides cover the indices 1 to 3, so index 0 has none.
        var look = new TeamCoopEventVisualConfig
        {
            ViewOverridesByMilestoneIndex = { [1] = "team-chest-1", [2] = "team-chest-2", [3] = "team-chest-3" },
        };
        SceneObject intro = ui.FillingIcon("roadtrip_intro");
        ui.Object(intro, "Van", new(400, 320), new(-150, -56)).AddFigure(Van, "cruise");
        ui.Floating(intro, "Chest", "team-chest-3", 220, new(250, -90));
        look.Add(TeamEventIntroModel.EventPictureName, intro);
        look.Add(TeamEventLook.MessageObject, ui.FillingIcon("roadtrip_hud_icon"));
        return look;
    }
}
