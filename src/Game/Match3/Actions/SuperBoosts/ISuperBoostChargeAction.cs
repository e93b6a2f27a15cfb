using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>An action that fills the super boost.</summary>
public interface ISuperBoostChargeAction
{
    /// <summary>Fills it without being played.</summary>
    void VirtualApplyToSuperBoost(SuperBoostSystem superBoostSystem);
}
