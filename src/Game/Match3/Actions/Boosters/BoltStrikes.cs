using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>
/// The cells that the lightning of a colour bomb strikes: each shakes until all are struck, and its hit waits as long.
/// </summary>
internal sealed class BoltStrikes(int boltId, List<CellWithTileKinds> cells)
{
    private readonly List<IBoardObject> _boltTargets = new(cells.Count);
    private readonly List<SceneObject> _shakeList = new(cells.Count);

    public void CreateTargets(PlaySimulationActionProxy proxy)
    {
        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        foreach (CellWithTileKinds entry in cells)
            _boltTargets.Add(factory.CreateBoltTarget(boltId, entry.Cell.Coords, activationDelay: 0));
    }

    public void Shake(Coords coords, PlaySimulationActionProxy proxy)
    {
        if (proxy.FXRenderer.StartShake(coords, float.MaxValue) is { } overlay)
            _shakeList.Add(overlay);
    }

    /// <summary>Ends the shaking and lets the hits go on.</summary>
    public void End(PlaySimulationActionProxy proxy)
    {
        foreach (CellWithTileKinds entry in cells)
        {
            ITileView? view = proxy.TileController.GetTileViewByCoord(entry.Cell.Coords, allowLogError: false);
            if (view?.Animator.IsAnyPlaying(StateType.Shaking) == true)
                view.Animator.StopShaking();
        }

        foreach (IBoardObject target in _boltTargets)
            target.Delete(proxy);

        foreach (SceneObject overlay in _shakeList)
            proxy.FXRenderer.ReleaseFx(overlay);

        _boltTargets.Clear();
        _shakeList.Clear();
    }
}
