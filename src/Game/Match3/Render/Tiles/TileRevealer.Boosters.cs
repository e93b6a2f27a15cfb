/*
 * Puts boosters on the board at the start of a level or on request, shows them arriving and
 * reports them through events. At level start, SettleBoosters checks that the equipped boosters
 * fit, plays the gift globe for butler gifts and settles those, then settles the rest after a
 * minimum delay. Both rounds go through SettleExtraBoosters, which places boosters one at a time
 * and shows each with ShowBooster. Boosters that find no place are sent as pending, with a
 * callback that reports them once they are applied.
 */
using System.Collections;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Render.Tiles;

public sealed partial class TileRevealer
{
    private const string ButlerLineBreaker = "lineBreaker_butler";

    private static readonly string[] s_bonusBoosters = ["linecrush", "bomb", "lightningstrike"];

    public IEnumerator SettleExtraBoosters(
        Grid grid,
        IEnumerable<AutoBoostInstance> boosters,
        bool isLevelStart,
        bool isSuperBoost,
        bool isButlerGift)
    {
        List<AutoBoostInstance> all = [];
        List<AutoBoostInstance> pending = [];
        BoostersRevealSettings settings = _boardRevealSettings.GetBoostersRevealSettings(isButlerGift);
        // False sorts before true, so butler gifts come last, and the others keep their order.
        // ToList fixes the sequence before the first wait, so later changes to the source don't
        // disturb the loop.
        foreach (AutoBoostInstance booster in boosters.OrderBy(IsButlerGift).ToList())
        {
            // Checks again in each frame until the helper can place a booster.
            while (!_extraBoostersHelper.CanPlaceBoosterToRandomCell)
                yield return null;

            List<AutoBoostInstance> placed = [];
            _extraBoostersHelper.PlaceBoosterToRandomCell(booster, _gameController.RemainingMoves, placed);
            // One booster may yield several placements, or none. In the latter case it is kept for
            // later, with coordinates outside the grid if it had none, and the loop goes on
            // without the pause.
            if (placed.Count == 0)
            {
                pending.Add(booster with { CellPos = booster.CellPos ?? Coords.OutOfGrid });
                continue;
            }

            foreach (AutoBoostInstance placement in placed)
            {
                if (placement.CellPos is { } coords && grid.GetCell(coords) is { Tile: { } tile } cell)
                {
                    // The tile is registered before its view is shown. Super boosts are left out
                    // of the reports below.
                    if (isSuperBoost)
                        _superBoostSystem.RegisterSuperBoostTile(tile.Id);

                    ShowBooster(placement, cell, settings, isButlerGift);
                }

                if (!isSuperBoost)
                    all.Add(placement);
            }

            yield return Wait.Seconds(settings.PauseBetweenBoosters);
        }

        // Reports go out only after the last booster has been placed and its pause is over.
        foreach (AutoBoostInstance placement in all)
            ReportApplied(placement.Name, placement.CellPos, placement.ExtraInfo, isLevelStart);

        if (pending.Count > 0)
            SendPending(pending, isLevelStart);
    }

    private bool IsButlerGift(AutoBoostInstance booster) => _butlerGiftManager.IsButlerGift(booster.Name);

    /// <summary>Brings the boosters that the player has chosen for the level.</summary>
    private IEnumerator SettleBoosters(Grid grid, float minimumDelay)
    {
        List<AutoBoostInstance> boosters =
            [.. (Inventory?.EquippedAutoBoosters ?? []).Select(static name => new AutoBoostInstance(name))];
        // All or nothing: if the equipped boosters don't all fit, the whole list becomes pending,
        // and neither the globe nor the bonus booster is shown.
        if (_extraBoostersHelper.CanPlaceAllBoosters(boosters))
            yield return SettleBoosters(grid, boosters, minimumDelay);
        else
            SendPending(boosters, isLevelStart: true);

        while (_match3SimulationPlayer.IsPlayingVisualSimulation)
            yield return null;
    }

    private IEnumerator SettleBoosters(Grid grid, List<AutoBoostInstance> boosters, float minimumDelay)
    {
        double start = GameLoop.Current.Now;
        // Making a list here draws each gift's direction once; a lazy query would draw again at
        // each pass.
        List<AutoBoostInstance> gifts = [.. boosters.Where(IsButlerGift).Select(WithDirection)];
        if (gifts.Count > 0)
        {
            yield return Wait.Seconds(_boardRevealSettings.ButlerGlobeAppearingDelay);
            _butlerGiftGlobeController.SetupBoosterData(gifts);
            _butlerGiftGlobeController.Play();
            while (_butlerGiftGlobeController.IsActiveAndRunning)
                yield return null;

            yield return SettleExtraBoosters(grid, gifts, isLevelStart: true, isSuperBoost: false, isButlerGift: true);
        }

        // The delay counts from the start, so time spent on gifts is part of it. With a start at
        // 10, a minimum of 2 and a setting of 0.5, the end is 12.5: gifts done at 11 leave a wait
        // of 1.5, and gifts done at 13 leave none.
        double end = start + minimumDelay + _boardRevealSettings.EquippedBoostersAppearingDelay;
        if (end > GameLoop.Current.Now)
            yield return Wait.Seconds((float)(end - GameLoop.Current.Now));

        if (Inventory?.BonusBooster is { } bonus && s_bonusBoosters.Contains(bonus))
            boosters.Add(new AutoBoostInstance(bonus));

        // The gifts have been settled above, so they must not be placed again.
        boosters.RemoveAll(IsButlerGift);
        yield return SettleExtraBoosters(grid, boosters, isLevelStart: true, isSuperBoost: false, isButlerGift: false);
    }

    // The draw belongs to the board's own numbers, so that a replay gives the same line breaker.
    private static AutoBoostInstance WithDirection(AutoBoostInstance booster)
    {
        // Other boosters, and line breakers that already have a direction, pass unchanged and use
        // up no random number.
        if (booster.Name != ButlerLineBreaker || booster.ExtraInfo is not null)
            return booster;

        bool isHorizontal = RandomSystem.Next() > 0.5f;
        return booster with { ExtraInfo = isHorizontal ? SimplifiedDirections.Horizontal : SimplifiedDirections.Vertical };
    }

    private void ShowBooster(AutoBoostInstance placement, Cell cell, BoostersRevealSettings settings, bool isButlerGift)
    {
        if (_tileController.GetOrCreateTileView(cell.Tile, cell) is not { } view)
            return;

        // Hidden first, so that the tile isn't seen in its cell before FadeInAppear brings it in.
        view.SetAlpha(0);
        view.TileMotionController.SetPosAndFreeze(cell.Coords.ToEngineVector2());
        // With the globe intro, the gift's image leaves the globe while the tile flies from there
        // along the path. The fade below runs in either case.
        if (isButlerGift && _butlerGiftManager.ShowGlobeIntro)
        {
            _butlerGiftGlobeController.HideImage(placement.Name, settings.AlphaFadeInTime);
            Transform? path = _butlerGiftGlobeController.GetBoosterPath(
                placement.Name,
                _gridController.ToDisplacedWorldPosition(cell.Coords.ToEngineVector2()));
            view.SpawnFromPosition(view.LocalPosition, settings.BoosterFlightTime, path, settings.FxTrailLifetime);
        }

        view.FadeInAppear(settings.StartScale, settings.BoosterFlightTime, settings.AlphaFadeInTime, settings.ScaleCurve);
    }

    private void SendPending(List<AutoBoostInstance> boosters, bool isLevelStart)
    {
        PendingAutoBoosterAddedEvent message = _eventDispatcher.GetMessage<PendingAutoBoosterAddedEvent>();
        // The callback keeps isLevelStart, so a booster applied later is still reported with the
        // value from this call.
        message.Set(boosters, (name, coords, direction) => ReportApplied(name, coords, direction, isLevelStart));
        _eventDispatcher.TriggerEvent(message);
    }

    private void ReportApplied(string name, Coords? coords, SimplifiedDirections? direction, bool isLevelStart)
    {
        EquippedAutoBoostAppliedEvent message = _eventDispatcher.GetMessage<EquippedAutoBoostAppliedEvent>();
        message.Set(name, coords, direction, isLevelStart);
        _eventDispatcher.TriggerEvent(message);
    }
}
