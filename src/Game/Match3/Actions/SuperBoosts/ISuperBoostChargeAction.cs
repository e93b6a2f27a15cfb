using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>An action that fills the super boost.</summary>
public interface ISuperBoostChargeAction
{
    /// <summary>Charges the super boost without playing the action.</summary>
    void VirtualApplyToSuperBoost(SuperBoostSystem superBoostSystem);
}
