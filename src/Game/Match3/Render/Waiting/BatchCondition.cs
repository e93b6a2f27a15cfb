using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Tells whether two hits belong together.</summary>
public sealed record BatchCondition(DamageSource DamageSource, BoltInfo? BoltInfo)
{
    private int? ComboBoltId =>
        DamageSource == DamageSource.RemoveColorTiles && BoltInfo is { IsCombo: true } bolt ? bolt.BoltId : null;

    /// <summary>Whether both hits belong to the same combined bolt.</summary>
    public bool IsBatchableWith(BatchCondition other) => ComboBoltId is { } id && id == other.ComboBoltId;
}
