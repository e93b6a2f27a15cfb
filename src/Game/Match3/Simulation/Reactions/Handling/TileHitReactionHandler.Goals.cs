/*
 * Turns a dead tile's record into goal progress. HandleCollectGoal lets the goal system lower the
 * counts and fill _tempGoals, queues one action per goal in it, and then checks whether hats and
 * toads can retire. GetPendingGoalCollectionReactionsForGoal looks ahead at the records that have
 * not gone through this yet.
 */
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Reactions that collect a goal.
public sealed partial class TileHitReactionHandler
{
    /// <summary>
    /// Reused between calls to avoid a new list each time, so it holds only the last record's
    /// goals.
    /// </summary>
    private readonly List<GoalTypeTagPair> _tempGoals = new(5);

    /// <summary>Whether a collected tile flies off itself, so that nothing is left on its cell to destroy.</summary>
    public static bool ShouldTileSkipDestroyAnimOnGoalCollect(TileSpeciality speciality, DamageSource damageSource) =>
        speciality is TileSpeciality.DropItem or TileSpeciality.Propeller || damageSource == DamageSource.PropellerCombo;

    /// <summary>How many dead tiles still wait to be counted for a goal.</summary>
    public int GetPendingGoalCollectionReactionsForGoal(GoalType goal)
    {
        int count = 0;
        foreach (TileReactRecord record in _dieReactionsCache)
        {
            if (ChooseDieReaction(record) == ReactionType.CollectGoal
                && GoalState.IsTileGridBasedGoalRelatedItem(record.Speciality, record.State, record.Kind, goal))
                count++;
        }

        return count;
    }

    private void HandleCollectGoal(SimulationContext context, in TileReactRecord record)
    {
        _tempGoals.Clear();
        context.GoalSystem.ReduceGoalsOnTileDestroyIfNeeded(record.Speciality, record.State, record.Kind, _tempGoals);

        foreach (GoalTypeTagPair goal in _tempGoals)
        {
            context.Handler.AddAction(new ActionCollectGoal(
                goal,
                record.TileCoords,
                record.TileId,
                record.Skin,
                record.CoordsOffset,
                record.HitWaitParams,
                record.Kind));
        }

        // A tile that served no goal changed no count, so there is no reason to check for retiring
        // mechanics.
        if (_tempGoals.Count == 0)
            return;

        // Without wait parameters the source is None, so the speciality alone decides: a DropItem
        // is still registered, a tile of another sort than the two listed is not.
        DamageSource damageSource = record.HitWaitParams?.DamageSource ?? DamageSource.None;
        if (ShouldTileSkipDestroyAnimOnGoalCollect(record.Speciality, damageSource))
            context.GoalSystem.AddTileSkipDestroyAnim(record.TileId);

        MarkMagicHatsOnGridOutOfRabbitsIfNeeded(context);
        MarkToadsOnGridOutOfFliesIfNeeded(context);
    }
}
