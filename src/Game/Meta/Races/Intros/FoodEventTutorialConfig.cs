/*
 * Registers the tutorial modal of the streak race: a title id and three steps, the first of which
 * borrows the dish of stage 1 from the race's look.
 */
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

[DataAsset(Name)]
internal static class FoodEventTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_FoodEvent";

    public static GenericTutorialModalConfig Build() => new()
    {
        ContentPrefab = TutorialPages.Of(
            "RACE_STREAK_NAME",
            (SnackDashLook.DishOf(1), "RACE_STREAK_STEP_WIN"),
            ("race-restart", "RACE_STREAK_STEP_LOSE"),
            ("chest", "RACE_STREAK_STEP_PRIZE")),
    };
}
