/*
 * Registers the streak race's intro modal, which adds a stage sign and a rules paragraph to the
 * shared race intro.
 */
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

[DataAsset(Name)]
internal static class FoodEventIntroConfig
{
    public const string Name = "GenericInfoModalConfig_FoodEventIntro";

    /// <summary>
    /// Passing a callback also makes the shared builder disable the content mask, without which the
    /// paragraph at y = -373 could be cut off. The texts start empty; FoodEventIntroContent.Setup
    /// fills them.
    /// </summary>
    public static GenericInfoModalConfig Build() => RaceEventIntroConfig.Of<FoodEventIntroContent>(static (ui, content) =>
    {
        SceneObject sign = ui.Piece(content.SceneObject, "Sign", "tooltip", new(480, 84), new(24, -152), scale: 0.7f).SceneObject;
        content._streakRaceStageName = ui.Value(sign, "StageName", "", TextStyle.Counter, new(380, 80), new(30, 0));
        content._stageNumber = [ui.StageNumber(ui.Icon(sign, "Stage", "race-stage", 124, new(-230, 0)).SceneObject)];

        // The rules stand below the picture, where other intros have the modal's own description.
        content._streakRaceStageBody = ui.Paragraph(content.SceneObject, "Body", "", TextStyle.Lead, new(800, 190), new(0, -373));
    });
}
