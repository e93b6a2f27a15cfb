/*
 * Builds the modal that explains the streak gifts, under the name that ButlerGiftIntroModel
 * returns as its config name. Build supplies the text ids and a stage from BuildPicture, which
 * lays out a globe, ribbon, trophy and win count for each step. The ribbons are collected in step
 * order and handed to ButlerGiftContent, so index 0 belongs to step 1.
 */
using System.Globalization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Shows the globe of each step, with a ribbon on the one that the player has reached.</summary>
[DataAsset(Name)]
internal static class ButlerGiftIntroConfig
{
    public const string Name = "GenericInfoModalConfig_ButlerGiftIntro";

    public static GenericInfoModalConfig Build() => new()
    {
        TitleText = "DEDURIS_PERKS_MAIN_TITLE",
        DescriptionText = "DEDURIS_PERKS_DESCRIPTION",
        ContentPrefab = BuildPicture(new UiBuilder()),
    };

    private static SceneObject BuildPicture(UiBuilder ui)
    {
        SceneObject stage = ui.InfoStage(raysAt: new(260, 70));
        List<SceneObject> ribbons = [];
        for (int step = 1; step <= ButlerGiftPictures.StepCount; step++)
        {
            // Step 1 gives x -262, size 220 and y 0; step 3 gives x 262, size 300 and y 40. As y
            // is half the size less 110, the growing globes share a base line at -110. Subtracting
            // 2 centres the row for three steps only.
            float x = (step - 2) * 262;
            float size = 180 + (step * 40);
            ui.Icon(stage, "Globe", ButlerGiftPictures.GetFilledGlobeName(step), size, new(x, (size / 2) - 110));
            SceneObject place = ui.Object(stage, "Step", new(240, 96), new(x, -166));
            ribbons.Add(ui.Icon(place, "Ribbon", "gift-ribbon", 240).SceneObject);
            ui.Icon(place, "Trophy", "trophy", 64, new(-34, 6));
            string wins = step.ToString(CultureInfo.InvariantCulture);
            ui.Value(place, "Wins", wins, TextStyle.Counter with { Size = 54 }, new(70), new(34, 6));
        }

        stage.Add<ButlerGiftContent>(content => content._ribbons = ribbons);
        return stage;
    }
}
