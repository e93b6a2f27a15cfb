/*
 * Hides the view of a tile that is already on the grid, freezes it on its cell, and fades it in
 * after a wait that grows with its index. InitialExecution prepares the view and schedules Appear,
 * which may first start a flight through FlyOutOfGlobe. The cell is held from the constructor
 * until Appear has started the fade, not until the fade is over.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Lets a booster appear on the board, out of the butler's globe if it comes from there.</summary>
public sealed class ActionPlaceBooster : Match3ActionBase
{
    private readonly Coords _cellPos;
    private readonly int _index;
    private readonly bool _isButlerBoost;
    private readonly string _boosterName;

    /// <param name="index">The place among the boosters that appear one after the other.</param>
    public ActionPlaceBooster(Coords cellPos, int index, bool isButlerBoost, string boosterName)
    {
        _cellPos = cellPos;
        _index = index;
        _isButlerBoost = isButlerBoost;
        _boosterName = boosterName;
        AffectedCoords.Add(cellPos);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Without a tile on the cell, or a view for that tile, Appear is not scheduled, so the
        // cell has to be released here or it would stay held.
        if (grid.GetCell(_cellPos)?.Tile is not { } tile
            || proxy.TileController.GetExistingTileView(tile.Id) is not { } view)
        {
            ReleaseAllCoords();
            return;
        }

        view.SetAlpha(0);
        view.TileMotionController.Clean();
        view.TileMotionController.SetPosAndFreeze(_cellPos.ToEngineVector2());

        BoostersRevealSettings settings = proxy.Settings.BoardRevealSettings.GetBoostersRevealSettings(_isButlerBoost);
        // Index 0 gets a delay of 0. With a pause of 0.2 s, index 2 appears after 0.4 s.
        proxy.Delay(settings.PauseBetweenBoosters * _index, () => Appear(proxy, view, settings));
    }

    private void Appear(PlaySimulationActionProxy proxy, ITileView view, BoostersRevealSettings settings)
    {
        // The flight is only added to the fade: both take BoosterFlightTime, and without the
        // globe's intro the booster just fades in on its cell.
        if (_isButlerBoost && proxy.ButlerGiftManager.ShowGlobeIntro)
            FlyOutOfGlobe(proxy, view, settings);

        view.FadeInAppear(settings.StartScale, settings.BoosterFlightTime, settings.AlphaFadeInTime, settings.ScaleCurve);
        ReleaseAllCoords();
    }

    private void FlyOutOfGlobe(PlaySimulationActionProxy proxy, ITileView view, BoostersRevealSettings settings)
    {
        Vector2 target = proxy.GridController.ToDisplacedWorldPosition(view.Coords.ToEngineVector2());
        proxy.ButlerGiftGlobeController.HideImage(_boosterName, settings.AlphaFadeInTime);
        FollowingTransform? path = proxy.ButlerGiftGlobeController.GetBoosterPath(_boosterName, target);
        view.SpawnFromPosition(view.LocalPosition, settings.BoosterFlightTime, path, settings.FxTrailLifetime);
    }
}
