using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The page that explains the streak race.</summary>
public sealed class FoodEventTutorialModel : GenericTutorialModel
{
    public override string ConfigName => FoodEventTutorialConfig.Name;
}
