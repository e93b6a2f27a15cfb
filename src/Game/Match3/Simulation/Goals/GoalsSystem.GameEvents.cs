/*
 * Connects removed tiles and layers with the timed events in ManagersCollection. The reduce
 * methods call CreditGameEvents or CreditLabel after counting goals, and each matching manager
 * gets one point; GoalProgressLeft is not changed by this. AreBeingCollectedByGameEvent only asks,
 * so that GetTilesLeftToFly can lift its limit. Without a collection, nothing is credited and no
 * colour counts as collected.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Goals;

public sealed partial class GoalsSystem
{
    public IRaceEventMatch3Manager? RaceEventMatch3Manager { get; internal set; }

    /// <summary>The timed events that earn score from this level.</summary>
    internal GameEventMatch3ManagersCollection? ManagersCollection { get; set; }

    /// <summary>How many tiles of a colour may still fly off the board to where they count.</summary>
    public int GetTilesLeftToFly(TileKinds kind) =>
        AreBeingCollectedByGameEvent(kind) ? int.MaxValue : GetLeftGoalCount(kind.ToGoalType());

    /// <summary>
    /// One active Collection event whose milestone is this colour is enough. IsGoalColorTile is
    /// tested before ToTileKind, so only colour targets are converted.
    /// </summary>
    public bool AreBeingCollectedByGameEvent(TileKinds kind)
    {
        if (ManagersCollection is null)
            return false;

        foreach (IGameEventMatch3Manager manager in ManagersCollection)
        {
            if (IsCollecting(manager)
                && manager is IMilestoneEventMatch3Manager { MilestoneTarget: var target }
                && target.IsGoalColorTile()
                && target.ToTileKind() == kind)
                return true;
        }

        return false;
    }

    /// <summary>
    /// The pattern also fails when ActiveGameEvent is null, so a manager without an event counts as
    /// inactive.
    /// </summary>
    private static bool IsActive(IGameEventMatch3Manager manager) =>
        manager.ActiveGameEvent is { Status: GameEventStatus.Active };

    private static bool IsCollecting(IGameEventMatch3Manager manager) =>
        IsActive(manager) && manager.GetGameplayType() == GameEventGameplayType.Collection;

    private static bool IsScoringFor(IGameEventMatch3Manager manager, TileSpeciality speciality, TileKinds kind)
    {
        bool isPlain = speciality == TileSpeciality.None;
        // A reskin event is decided here alone: its gameplay type is not looked at, and a tile
        // with a speciality does not score.
        if (manager.IsNormalTileReskinGameEventType)
            return isPlain && kind == manager.NormalTileSelectedForReskinOnThisLevel;

        switch (manager.GetGameplayType())
        {
            case GameEventGameplayType.Competition:
                return speciality.IsBoost();
            case GameEventGameplayType.Collection:
                MilestoneTarget target = (manager as IMilestoneEventMatch3Manager)?.MilestoneTarget ?? MilestoneTarget.None;
                // A colour target needs a plain tile of that kind, while a power-up target
                // compares the speciality and ignores the kind.
                return (isPlain && target.IsGoalColorTile() && target.ToTileKind() == kind)
                    || (target.IsGoalPowerUp() && target == CollectionGameEvent.FromTileSpeciality(speciality));
            default:
                return false;
        }
    }

    private void CreditGameEvents(TileSpeciality speciality, TileKinds kind, List<GoalTypeTagPair> affectedGoals)
    {
        if (ManagersCollection is null)
            return;

        foreach (IGameEventMatch3Manager manager in ManagersCollection)
        {
            if (!IsActive(manager) || !IsScoringFor(manager, speciality, kind))
                continue;

            // One tile can score for several events. Each adds its own entry, and the uid tells
            // these apart.
            affectedGoals.Add(new GoalTypeTagPair(GoalType.GameEventScore, manager.ActiveGameEventUid));
            manager.AddGameEventScore(1);
        }
    }

    /// <summary>
    /// Called only once a goal has been reduced for the same layer, so a labelled layer that
    /// matches no open goal earns no point here.
    /// </summary>
    private void CreditLabel(TileState mod)
    {
        if (ManagersCollection is null || (mod & TileState.GameEventLabel) == 0)
            return;

        foreach (IGameEventMatch3Manager manager in ManagersCollection)
        {
            // The milestone target is not compared: a label scores for every active Collection
            // event.
            if (IsCollecting(manager))
                manager.AddGameEventScore(1);
        }
    }
}
