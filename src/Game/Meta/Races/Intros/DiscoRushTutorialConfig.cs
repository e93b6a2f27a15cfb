/*
 * Registers the tutorial modal of the rush race: a title id, then three steps that each pair a
 * picture name with a text id.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

[DataAsset(Name)]
internal static class DiscoRushTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_DiscoRush";

    public static GenericTutorialModalConfig Build() => new()
    {
        ContentPrefab = TutorialPages.Of(
            "RACE_RUSH_NAME",
            ("color_bomb", "RACE_RUSH_STEP_PINWHEEL"),
            ("extra-moves", "RACE_RUSH_STEP_MOVES"),
            ("chest", "RACE_RUSH_STEP_PRIZE")),
    };
}
