/*
 * Assembles the templates of the streak race, whose stages differ only in the dish they show.
 * Build files an intro and a mascot picture for each stage, then the chest, HUD icon and progress
 * bar that the stages share.
 */
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Races.Standings;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Looks;

/// <summary>The look of the streak race: a street market with one dish for each stage.</summary>
[DataAsset(Uid + "_" + RaceEventVisualConfig.AssetName)]
internal static class SnackDashLook
{
    public const string Uid = "foodcarnival";

    /// <summary>
    /// Each stage needs its own pair of pictures, so a race with more stages needs a higher count
    /// and a dish sprite for each.
    /// </summary>
    private const int Stages = 4;

    public static RaceEventVisualConfig Build()
    {
        var ui = new UiBuilder();
        var look = new RaceEventVisualConfig
        {
            FinishLineColor = LookColors.RibbonEdge,
            ShowEventIcon = true,
            ViewOverridesByPlaceIndex = { [0] = "chest" },
        };
        for (int stage = 1; stage <= Stages; stage++)
        {
            SceneObject market = ui.FillingIcon("foodcarnival_market");
            ui.Floating(market, "Dish", DishOf(stage), 210, new(0, 30));
            // The names end up as "stage1_event_picture" to "stage4_event_picture", matching the
            // end of the stage's uid.
            look.Add(RacePictures.NameOf(RacePictures.Intro, $"stage{stage}"), market);
            look.Add(RacePictures.NameOf(RacePictures.Mascot, $"stage{stage}"), ui.FillingIcon(DishOf(stage)));
        }

        look.Add(RacePictures.NameOf(RacePictures.ChestIcon, Uid), ui.FillingIcon("chest"));
        look.Add(RaceEventHud.HudIconAnimTemplateName, ui.FillingIcon(DishOf(1)));
        // The template starts with the first dish; the renderer keeps the icon in a field, through
        // which it can be changed.
        look.Add(RaceCompetitionPlayerView.RaceProgressRenderer, ui.RaceBar<FoodCarnivalRaceProgressBarRenderer>(
            (bar, runner) => bar._foodItem = ui.Icon(runner, "Dish", DishOf(1), 72, new(0, 2))));
        return look;
    }

    /// <summary>
    /// Counts from one, unlike the stage index of a race: DishOf(2) gives
    /// "icon_race_event_foodcarnival_stage2".
    /// </summary>
    public static string DishOf(int stage) => $"icon_race_event_{Uid}_stage{stage}";
}
