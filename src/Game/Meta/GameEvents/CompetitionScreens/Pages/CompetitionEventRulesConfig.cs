/*
 * Builds the rules page from a title key and three pairs of picture and text key, under the Name
 * that CompetitionEventRulesModel returns as its ConfigName.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

[DataAsset(Name)]
internal static class CompetitionEventRulesConfig
{
    public const string Name = "GenericTutorialModalConfig_CompetitionEventRules";

    public static GenericTutorialModalConfig Build() => new()
    {
        ContentPrefab = TutorialPages.Of(
            "COMPETITION_RULES_TITLE",
            ("league-silver", "COMPETITION_RULES_GROUP"),
            ("zone-up", "COMPETITION_RULES_ZONES"),
            ("league-fire", "COMPETITION_RULES_FIRE")),
    };
}
