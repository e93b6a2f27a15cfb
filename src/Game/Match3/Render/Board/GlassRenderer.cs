/*
 * Lays a pooled pane of glass over the cells of a grid and fades the panes to darken or light up
 * the board. SetGrid fills the map from coordinates to panes, on which Dim, the two Move methods
 * and Clear all work. A pane normally lies in the overlay above the tiles; moved to the one above
 * the floors, it leaves its cell's tile bright while the rest darkens. Clear returns the panes to
 * the pool and, if asked, gives up the pool too.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Board;

/// <summary>A sheet of glass over every cell. It darkens the board, except where it lies under the tile.</summary>
public sealed class GlassRenderer(IContext context, IGridController gridController)
{
    private readonly Dictionary<Coords, UiImage> _glassImages = [];
    private readonly M3Settings _m3Settings = context.Resolve<M3Settings>();

    // A transparent version of the dim colour, so that the fade does not pass through a light haze.
    private readonly Tint _defaultColor = context.Resolve<M3Settings>().BoardDimColor.WithAlpha(0);
    private readonly TilesResources _tilesResources = context.Resolve<TilesResources>();
    private readonly RendererContainers _containers = context.Resolve<RendererContainers>();
    private GoPool? _glassPool;

    public void SetGrid(Grid grid)
    {
        // The panes of the previous grid go back first, and the pool is kept so that they can be
        // used again.
        Clear(cleanPool: false);
        if (_tilesResources.GlassImagePrefab is not { } template)
            return;

        _glassPool ??= new GoPool(template, _containers.TilesOverlay, grid.Cells.Count);
        foreach (Cell cell in grid.Cells)
        {
            if (_glassPool.Spawn()?.Get<UiImage>() is not { } glass)
                return;

            // Panes stay inactive until Dim needs them, so a lit board has none to draw.
            glass.SceneObject.SetActive(false);
            glass.Rect.SizeDelta = _tilesResources.CellSize;
            glass.Color = _defaultColor;
            // The pane must be in the map before Place, which looks it up there.
            _glassImages.Add(cell.Coords, glass);
            Place(cell.Coords, _containers.TilesOverlay);
        }
    }

    /// <param name="isDim">Whether the board darkens or lights up.</param>
    /// <param name="dimTimeOverride">In seconds; below 0 the settings decide.</param>
    public void Dim(bool isDim, float dimTimeOverride)
    {
        Tint color = isDim ? _m3Settings.BoardDimColor : _defaultColor;
        float time = dimTimeOverride < 0 ? _m3Settings.DimTime : dimTimeOverride;
        foreach (UiImage glass in _glassImages.Values)
        {
            // When the board lights up, an inactive pane is already clear and is skipped.
            if (isDim)
                glass.SceneObject.SetActive(true);
            else if (!glass.SceneObject.ActiveSelf)
                continue;

            // A fade left running would compete for the colour, and its WhenDone could switch off
            // a pane that has just been dimmed again.
            glass.StopTweens();
            Tween tween = glass.ColorTo(color, time).WithEase(Ease.InOutCubic);
            if (!isDim)
                tween.WhenDone(() => glass.SceneObject.SetActive(false));
        }
    }

    public void MoveGlassBehind(Coords coords) => Place(coords, _containers.FloorsOverlay);

    public void MoveGlassToFront(Coords coords) => Place(coords, _containers.TilesOverlay);

    public void Clear(bool cleanPool)
    {
        foreach ((Coords coords, UiImage glass) in _glassImages)
        {
            // A pane that has been destroyed meanwhile cannot be reset or pooled; it only drops
            // out of the map.
            if (!glass.IsAlive())
                continue;

            glass.StopTweens();
            glass.Color = _defaultColor;
            MoveGlassToFront(coords);
            _glassPool?.Release(glass.SceneObject);
        }

        _glassImages.Clear();
        if (!cleanPool)
            return;

        _glassPool?.Cleanup();
        // With no pool left, the next SetGrid creates a new one from the current template.
        _glassPool = null;
    }

    private void Place(Coords coords, UiRect? container)
    {
        // Coordinates without a pane and a missing container are ignored.
        if (!_glassImages.TryGetValue(coords, out UiImage? glass) || container is null)
            return;

        glass.Transform.SetParent(container);
        // The position is relative to the parent, so it is set after the parent has changed.
        glass.Transform.LocalPosition = new Vector3(gridController.ToLocalPosition(coords), 0);
    }
}
