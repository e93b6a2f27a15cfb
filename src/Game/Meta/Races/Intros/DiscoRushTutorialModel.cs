using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The page that explains the rush race.</summary>
public sealed class DiscoRushTutorialModel : GenericTutorialModel
{
    public override string ConfigName => DiscoRushTutorialConfig.Name;
}
