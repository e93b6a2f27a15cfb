using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The page that explains the plain race.</summary>
public sealed class RaceEventTutorialModel : GenericTutorialModel
{
    public override string ConfigName => RaceEventTutorialConfig.Name;
}
