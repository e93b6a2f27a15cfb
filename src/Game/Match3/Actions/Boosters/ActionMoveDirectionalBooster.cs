/*
 * Sends a booster along a whole row or column, hitting the targets created for it beforehand.
 * InitialExecution makes one target per cell, frees the cells and picks SweepColumn or SweepRow by
 * direction. Both announce the booster, create it with the shared _boosterId and the targets, then
 * shake the board and play a sound; only the column sweep moves the bottom panel and waits for it.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A booster from outside the board sweeps along a row or a column.</summary>
public sealed class ActionMoveDirectionalBooster : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly CardinalDirections _direction;
    private readonly int _boosterId;
    private readonly List<Coords> _allCoords;

    public ActionMoveDirectionalBooster(Coords coords, CardinalDirections direction, int boosterId, List<Coords> coordsList)
    {
        _coords = coords;
        _direction = direction;
        _boosterId = boosterId;
        _allCoords = coordsList;
        AffectedCoords.Add(coords);
        // AffectedCoords is a set, so it does no harm if the list contains the start cell as well.
        AffectedCoords.UnionWith(coordsList);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        // ConvertAll runs at once and keeps the order of the list, so all targets exist before the
        // cells are released below.
        List<IBoardObject> targets = _allCoords.ConvertAll(coords => factory.CreateDirectionBoosterTarget(_boosterId, coords));
        ReleaseAllCoords();

        // N stands for a column and E for a row. Callers must pass one of these two, since no
        // other direction starts a sweep.
        if (_direction == CardinalDirections.N)
            SweepColumn(proxy, targets);
        else if (_direction == CardinalDirections.E)
            SweepRow(proxy, targets);
    }

    protected override string GetMembersString() => $"coords={_coords}";

    private static void Announce(PlaySimulationActionProxy proxy, BoosterItem booster)
    {
        BoosterUsedEvent message = proxy.EventDispatcher.GetMessage<BoosterUsedEvent>();
        // The message comes from the dispatcher, so the booster must be set before it is
        // triggered.
        message.Set(booster);
        proxy.EventDispatcher.TriggerEvent(message);
    }

    // The booster comes from below, where the panel is.
    private void SweepColumn(PlaySimulationActionProxy proxy, List<IBoardObject> targets)
    {
        Announce(proxy, BoosterItem.Vertical);
        proxy.LevelRevealer.HideBottomPanel();
        // The panel gets this time to move out of the way before the booster appears, and the
        // shake and sound wait with it.
        proxy.Delay(proxy.Settings.VerticalBoosterBoardHideDelay, () =>
        {
            proxy.TileTickPlayer.BoardObjectFactory.CreateVerticalBooster(
                _boosterId,
                targets,
                _direction.ToVector2(),
                _coords.ToEngineVector2());
            proxy.FXRenderer.ShakeBoard(_coords, ShakeSettingsType.VerticalBooster);
            AudioProxy.PlaySound("VerticalBooster");
        });
        // This delay also counts from now, not from the booster's start. With delays of 0.3 and
        // 1.2 seconds, the panel returns 0.9 seconds after the booster appears, so the reveal
        // delay must be the longer one.
        Tweens.Delay(proxy.Settings.VerticalBoosterBoardRevealDelay, proxy.LevelRevealer.RevealBottomPanel);
    }

    /// <summary>
    /// A row sweep does not cross the bottom panel, so the booster is created at once.
    /// </summary>
    private void SweepRow(PlaySimulationActionProxy proxy, List<IBoardObject> targets)
    {
        Announce(proxy, BoosterItem.Horizontal);
        proxy.TileTickPlayer.BoardObjectFactory.CreateHorizontalBooster(
            _boosterId,
            targets,
            _direction.ToVector2(),
            _coords.ToEngineVector2());
        proxy.FXRenderer.ShakeBoard(_coords, ShakeSettingsType.HorizontalBooster);
        AudioProxy.PlaySound("HorizontalBooster");
    }
}
