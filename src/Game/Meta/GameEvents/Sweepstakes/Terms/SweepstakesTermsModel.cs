using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Terms;

/// <summary>The page with the sweepstakes' terms.</summary>
public sealed class SweepstakesTermsModel : GenericTutorialModel
{
    public override string ConfigName => SweepstakesTermsConfig.Name;
}
