/*
 * Shows a gondola and passes its rides to the renderer. Movement comes in through
 * UpdateGondolaMovement, not through level changes, which draw nothing here.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class GondolaLayerView(ITileLayer layer) : BlockerLayerViewBase<GondolaLayerRenderer>(layer), IGondolaLayerView
{
    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Read on each Apply, so the renderer follows the orientation of the tile now shown.
        Renderer?.SetupGondola(tile.GetParam(TileParamEnum.GondolaOrientation));
    }

    /// <summary>
    /// A ride needs at least two points. With fewer, onDone runs before this method returns.
    /// </summary>
    public void UpdateGondolaMovement(Transform tileView, List<Vector3> path, GondolaRide ride, Action onDone)
    {
        // Play waits for the end of the trip, even when there is no renderer to show it.
        if (Renderer is { } gondola && path.Count > 1)
            gondola.MoveGondola(tileView, path, ride, FxRenderer, onDone);
        else
            onDone();
    }

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.GondolaReached);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
    }

    /// <summary>
    /// PlayBlocking is called even without a renderer, with null in place of the animation.
    /// </summary>
    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
