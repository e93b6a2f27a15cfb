using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>The page with the rules of the leagues.</summary>
public sealed class CompetitionEventRulesModel : GenericTutorialModel
{
    public override string ConfigName => CompetitionEventRulesConfig.Name;
}
