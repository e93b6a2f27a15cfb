/*
 * Collects animals whose frames were hit and settles them together in HandleAnimals. Add only
 * records an animal; HandleAnimals shuffles the records, looks for a free frame around each
 * animal, then around the animals connected to it, and otherwise registers its release. A frame is
 * taken by setting AnimalMod on it, which keeps later animals of the same run out. When the
 * releases reach the animal goal, the frames on the board are removed. The records last until the
 * end of HandleAnimals, so Add has to come before it.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Animals whose frame was hit. Each moves on to an empty frame nearby, or comes free when there is none.</summary>
internal sealed class HidingAnimals
{
    /// <summary>
    /// Stays complete during the whole run, so animals that are already settled still link others
    /// into a group.
    /// </summary>
    private readonly List<HiddenAnimal> _hiddenAnimals = [];
    /// <summary>
    /// Scratch list that ListGroupOf refills for one animal at a time; index 0 is that animal's own
    /// position.
    /// </summary>
    private readonly List<Coords> _animalsSpreadCoords = [];

    /// <summary>Notes that the frame of an animal was hit.</summary>
    public void Add(Coords coords, int tileId, HitWaitParams? hitWaitParams) =>
        _hiddenAnimals.Add(new HiddenAnimal(tileId, coords, hitWaitParams));

    /// <summary>Lets each animal hide again, or come free.</summary>
    public void HandleAnimals(SimulationContext context)
    {
        if (_hiddenAnimals.Count == 0)
            return;

        _hiddenAnimals.DeterministicShuffle();
        int released = 0;

        for (int i = 0; i < _hiddenAnimals.Count; i++)
        {
            // Going by index keeps the loop valid if a kill below leads to another Add; a foreach
            // would throw then.
            HiddenAnimal animal = _hiddenAnimals[i];
            if (TryHideAround(context, animal.Coords) || TryHideAroundGroup(context, animal.Coords))
                continue;

            context.ReactionHandler.RegisterTileShouldReactOnDie(context, new TileReactRecord(animal.Coords)
            {
                TileId = animal.TileId,
                Asset = TileAsset.Frame,
                Speciality = TileSpeciality.Frame,
                State = TileState.AnimalMod,
            });

            released++;
            // Tested after the increment, so with 2 animals left to collect, the second release
            // clears the frames. A count of 0 never matches, as released is at least 1 here.
            if (released == context.GoalSystem.GetLeftGoalCount(GoalType.Animal))
                RemoveAllFrames(context, animal.HitWaitParams);
        }

        _hiddenAnimals.Clear();
    }

    private static bool IsNeighbourCell(Grid grid, Coords first, Coords second) => first.IsUnitDistanceFrom(second)
        && grid.GetCell(first) is not null
        && grid.GetCell(second) is not null
        && !grid.HasWallBetween(first, second);

    /// <summary>
    /// Starts at index 1 because the caller has already tried around the animal's own position. A
    /// frame found here is announced with the group member's position as its origin, not the
    /// animal's.
    /// </summary>
    private bool TryHideAroundGroup(SimulationContext context, Coords coords)
    {
        ListGroupOf(context.Grid, coords);
        for (int i = 1; i < _animalsSpreadCoords.Count; i++)
        {
            if (TryHideAround(context, _animalsSpreadCoords[i]))
                return true;
        }

        return false;
    }

    // The hidden animals that reach this one from frame to frame.
    private void ListGroupOf(Grid grid, Coords coords)
    {
        _animalsSpreadCoords.Clear();
        _animalsSpreadCoords.Add(coords);

        int countBefore;
        // Repeats until a pass adds nothing, since one pass can miss links. With records in the
        // order (0,0), (2,0), (1,0), the first pass adds only (1,0), the second adds (2,0) through
        // it, and the third ends the loop.
        do
        {
            countBefore = _animalsSpreadCoords.Count;
            foreach (HiddenAnimal other in _hiddenAnimals)
            {
                if (!_animalsSpreadCoords.Contains(other.Coords) && IsBesideGroup(grid, other.Coords))
                    _animalsSpreadCoords.Add(other.Coords);
            }
        }
        while (_animalsSpreadCoords.Count > countBefore);
    }

    private bool IsBesideGroup(Grid grid, Coords coords)
    {
        foreach (Coords member in _animalsSpreadCoords)
        {
            if (IsNeighbourCell(grid, member, coords))
                return true;
        }

        return false;
    }

    private static bool TryHideAround(SimulationContext context, Coords origin)
    {
        Coords step = RandomSystem.NextStep();

        for (int i = 0; i < 4; i++)
        {
            if (TryHideIn(context, origin + step, origin))
                return true;

            // A quarter turn: from (1,0) the steps go on to (0,1), (-1,0) and (0,-1), so a random
            // first step decides which side is preferred.
            step = new Coords(-step.Y, step.X);
        }

        // The origin comes last, so an animal stays where it is only if no frame beside it is
        // free.
        return TryHideIn(context, origin, origin);
    }

    private static bool TryHideIn(SimulationContext context, Coords target, Coords origin)
    {
        if (!context.Grid.TryGetCell(target, out Cell? cell)
            || (target != origin && cell.HasWallTo(origin))
            || cell.Tile is not { Speciality: TileSpeciality.Frame } frame
            || frame.IsAnyOf(TileState.AnimalMod))
            return false;

        // Set at once and not left to the action, because the next animal checks this flag when it
        // looks for a frame.
        frame.Add(TileState.AnimalMod);
        context.Handler.AddAction(new ActionAddModifier(target, origin, frame, TileState.AnimalMod));
        return true;
    }

    private static void RemoveAllFrames(SimulationContext context, HitWaitParams? hitWaitParams)
    {
        // Takes frames with and without an animal alike. Each gets an action that sets AdjacentHp
        // to 0 before its tile is killed.
        foreach (Cell cell in context.Grid.Cells)
        {
            if (cell.Tile is not { Speciality: TileSpeciality.Frame } frame)
                continue;

            List<(TileParamEnum Param, int Value)> noHitsLeft = [(TileParamEnum.AdjacentHp, 0)];
            context.Handler.AddAction(new ActionChangeTileParam(frame.Id, cell.Coords, noHitsLeft, hitWaitParams));
            context.KillTile(cell, hitWaitParams);
        }
    }

    private readonly record struct HiddenAnimal(int TileId, Coords Coords, HitWaitParams? HitWaitParams);
}
