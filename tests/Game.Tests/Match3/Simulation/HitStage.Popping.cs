using Tilewind.Core.Containers;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;

namespace Game.Tests.Match3.Simulation;

internal sealed partial class HitStage
{
    /// <summary>The cells that flights were sent to.</summary>
    public List<Coords> Targets { get; } = [];

    /// <summary>The kinds of the recorded actions, in their order.</summary>
    public string ActionNames => string.Join(" ", Actions.Select(action => action.GetType().Name));

    public static Hit<Cell> HitOn(Cell? cell, DamageSource source, int uid = -1, int distance = 0, IBoostInfo? boost = null) =>
        new(
            immuneTiles: null, cell, busyWait: 1, source, AdditionalEffect.None, boost, TileKinds.None, automatchIds: null,
            cell?.Coords ?? Coords.Zero, sourceCoords: default, uid, distance, sameTileMatchSet: null, DamageSource.None);

    /// <summary>Lets hits land together.</summary>
    public void Apply(params Hit[] hits)
    {
        foreach (Hit hit in hits)
            Context.Queue!.AppendHit(0, hit);

        Context.PopSystem.ApplyDamageToCells(
            Grid, Reactions, Context.InputParams, Goals, Context.Queue, Context.Queue!, specialTileCalculationResult: null);
    }

    /// <summary>Pops matches as a sub-turn does.</summary>
    public void Pop(MatchSet matches) => Context.PopSystem.ProcessNewMatches(
        Grid, Reactions, Context.InputParams, Goals, Context.Queue!, matches, preferredCoords: null, this, new FixedSizeQueue<int>(50));

    /// <summary>Lets the mechanics react as at the end of a sub-turn.</summary>
    public void React(int turn = 0, bool allowHitReactions = false)
    {
        Reactions.HandleScheduledReactions(
            Grid, this, Context.InputParams, Goals, Context.PopSystem, Context.Queue!, allowHitReactions);
        Reactions.HandleDelayedReactions(Grid, this, Context.InputParams, Goals, Context.PopSystem, turn);
    }
}
