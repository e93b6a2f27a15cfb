using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class BowlingTile(TileSeed seed) : Tile(seed, TileSpeciality.Bowling)
{
    public const int BowlingTileClosedHp = 1;

    private bool IsOpened => GetParam(TileParamEnum.BowlingOpened) != 0;

    /// <summary>The pins, and while the box is closed also the hit that opens it.</summary>
    public override AssistPairs GetAssistState()
    {
        AssistPair pins = new(GoalType.BowlingPin, GetParam(TileParamEnum.AdjacentHp));
        return IsOpened
            ? new AssistPairs(pins)
            : new AssistPairs(new AssistPair(GoalType.BowlingPin, BowlingTileClosedHp), pins);
    }

    /// <summary>The first hit only opens the box.</summary>
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (IsOpened)
            return TakeAdjacentHit(simulationContext, hitContext);

        Change(simulationContext, hitContext.Cell.Coords, hitContext.HitWaitParams, [(TileParamEnum.BowlingOpened, 1)]);
        return true;
    }
}
