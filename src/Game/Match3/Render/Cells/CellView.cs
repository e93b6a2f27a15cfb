/*
 * Shows one cell as a stack of layer views over an optional ground sprite. Update asks the
 * controller for the cell's layers, pairs each with a view through FindView and rebuilds
 * _renderedViews in drawing order; reveal, hide, animation and tile events are passed on to that
 * list alone. _views holds every view made so far, shown or free, so that a layer that comes back
 * needs no new one. Release ends all of them and empties both lists.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Cells;

/// <summary>The view of one cell, with its layers from the floor up.</summary>
public sealed class CellView : ICellView, IRevealableBoardElement
{
    private readonly UiRect _rectTransform;
    private readonly CellController _controller;
    private readonly TilesResources _tilesResources;
    private readonly Dictionary<CellOverlayType, GoPool> _cellOverlayPools;
    private readonly WorldSprite? _ground;
    /// <summary>
    /// Owns the views made by MakeCellImage, including free ones; it shrinks only in Release.
    /// </summary>
    private readonly List<CellLayerView> _views = [];
    /// <summary>
    /// The subset of _views that shows now, in layer order. Update is the one place that fills it.
    /// </summary>
    private readonly List<CellLayerView> _renderedViews = [];

    public CellView(
        IContext context,
        CellController controller,
        SceneObject sceneObject,
        Vector2 position,
        Dictionary<CellOverlayType, GoPool> cellOverlayPools)
    {
        SceneObject = sceneObject;
        _controller = controller;
        _tilesResources = context.Resolve<TilesResources>();
        _cellOverlayPools = cellOverlayPools;
        _rectTransform = (UiRect)sceneObject.Transform;
        _rectTransform.SizeDelta = _tilesResources.CellSizeBox;
        _ground = sceneObject.Get<WorldSprite>();
        if (_ground is not null)
        {
            _ground.Size = _tilesResources.CellSizeBox;
            _ground.Alpha = 1;
        }

        _rectTransform.LocalPosition = new Vector3(position, 0);
    }

    public SceneObject SceneObject { get; }

    /// <summary>The flags of all layers that are shown.</summary>
    public CellLayerState State
    {
        get
        {
            CellLayerState state = CellLayerState.None;
            // The floor's state is None, so it adds no flag: a cell with just a floor gives None.
            foreach (CellLayerView view in _renderedViews)
                state |= view.State;

            return state;
        }
    }

    /// <summary>The view of a layer, if it shows; the floor can't be asked for.</summary>
    public CellLayerView? GetView(CellLayerState state) => _renderedViews.Find(view => (view.State & state) != 0);

    public void Reveal(float time)
    {
        _ground?.DoAlpha(1, time);
        _renderedViews.ForEach(view => view.Reveal(time));
    }

    public void Hide()
    {
        _ground?.SetAlpha(0);
        _renderedViews.ForEach(static view => view.Hide());
    }

    /// <summary>Hides what a block on the cell would cover.</summary>
    public void HideForTnt() => _renderedViews.ForEach(static view => view.HideForTnt());

    public Vector2 GetPosition() => new(_rectTransform.Position.X, _rectTransform.Position.Y);

    public void Animate(CellAnimation animation) => _renderedViews.ForEach(view => view.Animate(animation));

    public void OnTileMatchedNearCell() => _renderedViews.ForEach(static view => view.OnTileDestroyedNear());

    public void OnTileEnteredCellCell() => _renderedViews.ForEach(static view => view.OnTileEntered());

    public void OnTileTap() => Animate(CellAnimation.TapFeedback);

    /// <summary>Brings the layers in line with the cell; those that stay are left as they are.</summary>
    public void Update(IContext context, Cell cell)
    {
        _renderedViews.Clear();
        // Layer instances are shared between cells, so the list must be used up here, before
        // another cell is validated.
        List<ICellLayer> layers = _controller.ValidateLayers(cell);
        for (int i = 0; i < layers.Count; i++)
        {
            ICellLayer layer = layers[i];
            CellLayerView view = FindView(layer);
            // A view that already shows this layer skips Apply, which keeps its overlay running;
            // only Update reaches it, with its current index.
            if (!view.Applied)
                view.Apply(layer, context);

            view.Update(i, layer);
            _renderedViews.Add(view);
        }

        // Runs after the matching, so a view freed here can't serve a new layer in the same call.
        // If ivy goes and water comes, water takes a view that was free before, or a new one, and
        // the ivy view is free from the next Update on.
        foreach (CellLayerView view in _views)
        {
            if (!_renderedViews.Contains(view))
                view.UnApply();
        }
    }

    public void Release()
    {
        foreach (CellLayerView view in _views)
            view.Release();

        _views.Clear();
        _renderedViews.Clear();
    }

    // A free view is only reused for a layer of its own sort: with an overlay or without.
    private CellLayerView FindView(ICellLayer layer)
    {
        bool hasOverlay = layer.OverlayType != CellOverlayType.None;
        // The order matters: first the view that already shows this state, then a free one of the
        // same sort, and a new one only when both fail.
        return _views.Find(view => view.Applied && view.State == layer.State)
            ?? _views.Find(view => !view.Applied && view.HasOverlay == hasOverlay)
            ?? MakeCellImage(hasOverlay);
    }

    private CellLayerView MakeCellImage(bool hasOverlay)
    {
        // A layer with an overlay gets no image, as its picture comes from the pools. Without a
        // prefab, a plain layer gets none either, and the view is made with null.
        WorldSprite? image = hasOverlay || _tilesResources.CellImagePrefab is not { } template
            ? null
            : Templates.Copy(template, _rectTransform).Get<WorldSprite>();
        if (image is not null)
        {
            UiRect rect = (UiRect)image.Transform;
            rect.AnchoredPosition = Vector2.Zero;
            rect.SizeDelta = _tilesResources.CellSizeBox;
            image.Size = _tilesResources.CellSizeBox;
        }

        CellLayerView view = new(image, _rectTransform, hasOverlay, _cellOverlayPools);
        _views.Add(view);
        return view;
    }
}
