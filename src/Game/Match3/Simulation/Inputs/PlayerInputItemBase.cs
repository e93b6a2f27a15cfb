/*
 * Fixes the input type for all boosters; derived classes name the item and can keep the move open.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>The use of a booster.</summary>
public abstract class PlayerInputItemBase : IPlayerInput
{
    public PlayerInputType Type => PlayerInputType.Item;

    public virtual bool ShouldEndSimulation => true;

    public virtual BoosterItem Item => BoosterItem.None;

    public override string ToString() => $"Item: {GeneralHelper.ToString(Item)}";
}
