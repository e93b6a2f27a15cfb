using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>Lightning on a share of all plain tiles.</summary>
public sealed class PlayerInputItemRain(float percent) : PlayerInputItemBase
{
    /// <summary>The strength of the rain, from 0 to 1.</summary>
    public float Percent { get; } = percent;

    /// <summary>The cells that were hit, known once the input is simulated.</summary>
    public List<Coords> HitPositions { get; } = [];

    public override BoosterItem Item => BoosterItem.Rain;
}
