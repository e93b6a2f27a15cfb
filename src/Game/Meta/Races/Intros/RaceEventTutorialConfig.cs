/*
 * Registers the tutorial modal of the plain race: a title id, then three steps that each pair a
 * picture name with a text id.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

[DataAsset(Name)]
internal static class RaceEventTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_RaceEvent";

    public static GenericTutorialModalConfig Build() => new()
    {
        ContentPrefab = TutorialPages.Of(
            "RACE_REGATTA_NAME",
            ("icon_race_event_worldrace_karting", "RACE_REGATTA_STEP_WIN"),
            ("race-flag", "RACE_REGATTA_STEP_FINISH"),
            ("chest", "RACE_REGATTA_STEP_PRIZE")),
    };
}
