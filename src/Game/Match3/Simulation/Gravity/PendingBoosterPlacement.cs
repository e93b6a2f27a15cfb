/*
 * Puts the boosters waiting in the input parameters on the board and takes each placed one off
 * that list. ProcessPendingBoosters goes ahead only if there is room for all of them; ordinary
 * boosters then come before those of the butler, and both passes draw from one list of cells that
 * shrinks as it is used. The placing itself is done by ItemInputs.UseItem, and a booster it
 * refuses stays pending. The butler's list is handed to the intro action while still empty and
 * filled afterwards, so it must not be cleared in between.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Places the boosters that the level starts with and that wait for a free cell.</summary>
internal sealed class PendingBoosterPlacement
{
    private const string ButlerMark = "_butler";

    // Shared with the action that shows these boosters.
    private readonly List<AutoBoostInstance> _currentButlerBoosters = [];

    /// <summary>Places the boosters that the level starts with, if there is room for all; true when it has.</summary>
    public bool ProcessPendingBoosters(SimulationContext context)
    {
        if (context.InputParams.PendingBoosters is not { Boosters.Count: > 0 } pending
            || !AutoBoosterInputFactory.CanPlaceAllExtraBoosters(context.Grid, pending.Boosters.Count))
            return false;

        // The true that follows says that the passes were run. A booster that was refused on the
        // way is still in the pending list.
        PostProcessAddPendingBoosters(context, pending);
        return true;
    }

    private void PostProcessAddPendingBoosters(SimulationContext context, PendingBoosters pending)
    {
        List<Cell> cells = AutoBoosterInputFactory.GetAppropriateCells(context.Grid, useSpecialCheck: false, ordered: true);
        if (cells.Count == 0)
            return;

        context.Handler.AddAction(new ActionEndTurnCheckpoint());
        CheckAndAddPendingBooster(context, pending, cells, isButler: false);

        if (!pending.Boosters.Exists(IsFromButler))
            return;

        _currentButlerBoosters.Clear();
        context.Handler.AddAction(new ActionButlerGiftIntro(cells, _currentButlerBoosters));
        CheckAndAddPendingBooster(context, pending, cells, isButler: true);
    }

    private static bool IsFromButler(AutoBoostInstance booster) =>
        booster.Name.Contains(ButlerMark, StringComparison.Ordinal);

    private void CheckAndAddPendingBooster(SimulationContext context, PendingBoosters pending, List<Cell> cells, bool isButler)
    {
        // Runs backwards because placed boosters are removed on the way: taking out index 2 of
        // three leaves 0 and 1 where they are.
        for (int i = pending.Boosters.Count - 1; i >= 0; i--)
        {
            AutoBoostInstance booster = pending.Boosters[i];
            if (IsFromButler(booster) != isButler)
                continue;

            // A place set in advance wins; without one, or if it has no cell, a free cell is
            // drawn.
            Cell? cell = booster.CellPos is { } place ? context.Grid.GetCell(place) : null;
            cell ??= cells.DeterministicRandomInSelf();

            // Drawn for every booster, also for those that have no direction: the order of draws is part of a replay.
            SimplifiedDirections direction = booster.ExtraInfo
                ?? (RandomSystem.Next() > 0.5f ? SimplifiedDirections.Horizontal : SimplifiedDirections.Vertical);

            // No cell, an unknown name or a refusal skips the booster. It stays pending, and its
            // cell stays free for the others.
            if (cell is null
                || CreateInput(booster.Name, cell.Coords, direction) is not { } input
                || !ItemInputs.UseItem(context, input))
                continue;

            // Only line breakers use the drawn direction; the rest report what they came with,
            // which may be null.
            SimplifiedDirections? shownDirection =
                input is PlayerInputItemSingleCellWithDirections ? direction : booster.ExtraInfo;
            if (isButler)
                _currentButlerBoosters.Add(new AutoBoostInstance(booster.Name, cell.Coords, shownDirection));

            context.Handler.AddAction(new ActionPlaceBooster(cell.Coords, i, isButler, booster.Name));
            pending.Boosters.RemoveAt(i);
            // Keeps the next draw off this cell. A place set in advance may not be in the list,
            // and then nothing is removed.
            cells.Remove(cell);

            // The callback is posted to the game loop rather than called here. The captured
            // variables belong to this round of the loop, so each callback keeps its own booster
            // and cell.
            if (pending.BoosterAddedCallback is { } onAdded)
                GameLoop.Current.Post(() => onAdded(booster.Name, cell.Coords, shownDirection));
        }
    }

    /// <summary>
    /// Names match exactly, including case: "linebreaker" is known but "lineBreaker" only with the
    /// butler's mark. Any other name gives null, which skips the booster.
    /// </summary>
    private static PlayerInputItemSingleCell? CreateInput(string name, Coords coords, SimplifiedDirections direction) =>
        name switch
        {
            "linebreaker" or "linecrush" => new PlayerInputItemCreateLineBreaker(coords, direction),
            "lineBreaker_butler" => new PlayerInputItemCreateLineBreakerButler(coords, direction),
            "bomb" => new PlayerInputItemCreateBomb(coords),
            "bomb_butler" => new PlayerInputItemCreateBombButler(coords),
            "lightningstrike" => new PlayerInputItemCreateColorBomb(coords),
            "colorBomb_butler" => new PlayerInputItemCreateColorBombButler(coords),
            "propeller" => new PlayerInputItemCreatePropeller(coords),
            "propeller_butler" => new PlayerInputItemCreatePropellerButler(coords),
            _ => null,
        };
}
