/*
 * Shows one layer of a cell either through the given WorldSprite or through an overlay spawned
 * from the pool of its type. Apply binds a layer and sets its order, Update then sets the picture
 * and makes it visible, and UnApply hides it so that the object can be applied again. Release is
 * final, as it destroys the sprite's scene object. State and animation flag are copied from the
 * layer, because a layer object can be adapted to another cell afterwards.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Cells.Overlays;
using Tilewind.Match3.Render.Containers;

namespace Tilewind.Match3.Render.Cells;

/// <summary>One layer of a cell: a picture of its own, or an overlay out of a pool.</summary>
public sealed class CellLayerView(
    WorldSprite? spriteRenderer,
    UiRect parentTransform,
    bool hasOverlay,
    Dictionary<CellOverlayType, GoPool> cellOverlayPools)
{
    /// <summary>The prefix of the overlay templates' names.</summary>
    public const string PrefabFolder = "prefabs/";

    private bool _isAnimated;

    public bool HasOverlay => hasOverlay;

    public CellLayerState State { get; private set; }

    /// <summary>Whether it shows; otherwise it waits to be used again.</summary>
    public bool Applied { get; private set; }

    public CellOverlayView? CellOverlayView { get; private set; }

    /// <summary>
    /// Call UnApply before applying an overlay layer again. The new overlay takes the place of the
    /// old reference, through which the former one is sent back to its pool.
    /// </summary>
    public void Apply(ICellLayer layer, IContext context)
    {
        if (hasOverlay)
        {
            ApplyCellOverlay(layer, context);
        }
        else if (spriteRenderer is not null)
        {
            spriteRenderer.Order = layer.CurrentOrder;
            // A layer without a material leaves the renderer's present effect in place.
            spriteRenderer.Effect = layer.Material ?? spriteRenderer.Effect;
        }

        State = layer.State;
        _isAnimated = layer.IsAnimated;
        Applied = true;
    }

    public void Update(int siblingIndex, ICellLayer layer)
    {
        if (spriteRenderer is not null)
        {
            spriteRenderer.Sprite = layer.Sprite;
            spriteRenderer.SceneObject.SetActive(true);
            spriteRenderer.Transform.SiblingIndex = siblingIndex;
        }

        CellOverlayView?.OnUpdate(layer);
    }

    public void UnApply()
    {
        Applied = false;
        spriteRenderer?.SceneObject.SetActive(false);
        // The field is emptied before the overlay plays its end, so later calls no longer reach it
        // and the next Apply can spawn another.
        CellOverlayView? overlay = CellOverlayView;
        CellOverlayView = null;
        overlay?.DestroySelfWithFx(cellOverlayPools.GetValueOrDefault(overlay.OverlayType));
    }

    /// <summary>Releases everything at once, without animation.</summary>
    public void Release()
    {
        if (CellOverlayView.OrNull() is { } overlay)
            overlay.ReturnTo(cellOverlayPools.GetValueOrDefault(overlay.OverlayType));

        CellOverlayView = null;
        spriteRenderer?.SceneObject.Destroy();
    }

    public void Reveal(float time)
    {
        // Fades from the alpha of 0 that Hide sets back to full.
        spriteRenderer?.DoAlpha(1, time);
        CellOverlayView?.Reveal(time);
    }

    public void Hide()
    {
        spriteRenderer?.SetAlpha(0);
        CellOverlayView?.Hide();
    }

    /// <summary>
    /// Only an overlay reacts; a plain picture stays as it is.
    /// </summary>
    public void HideForTnt() => CellOverlayView?.HideForTnt();

    public void Animate(CellAnimation animation)
    {
        // The flag comes from the layer given to the last Apply; other layers ignore animations
        // and tile events.
        if (_isAnimated)
            CellOverlayView?.Animate(animation);
    }

    public void OnTileDestroyedNear()
    {
        if (_isAnimated)
            CellOverlayView?.OnTileDestroyedNear();
    }

    public void OnTileEntered()
    {
        if (_isAnimated)
            CellOverlayView?.OnTileEntered();
    }

    private void ApplyCellOverlay(ICellLayer layer, IContext context)
    {
        // Without a template or a spawned object there is no overlay, yet Apply still marks the
        // layer as applied.
        CellOverlayView = FindPool(layer.OverlayType, context)?.Spawn<CellOverlayView>();
        if (CellOverlayView is not { } overlay)
            return;

        UiRect rect = (UiRect)overlay.Transform;
        // An overlay out of the pool may still have the rotation, size and place of its last use,
        // so all three are set anew.
        rect.LocalRotation = Quaternion.Identity;
        rect.SizeDelta = parentTransform.Size;
        rect.LocalPosition = parentTransform.LocalPosition;
        if (overlay.SceneObject.Get<UiCanvas>() is { } canvas)
            canvas.Order = layer.CurrentOrder;

        overlay.InitByContext(context);
        overlay.Init(layer);
        // UnApply and Release find the pool by this type, so it must be the one that FindPool was
        // given.
        overlay.OverlayType = layer.OverlayType;
    }

    private GoPool? FindPool(CellOverlayType type, IContext context)
    {
        if (cellOverlayPools.TryGetValue(type, out GoPool? known))
            return known;

        // The template's name is the prefix plus the name of the enum member, so renaming a member
        // changes which template is looked up. A miss is not remembered, and the next call asks
        // again.
        if (context.Resolve<IMatch3SharedResourceProvider>().GetPrefab(PrefabFolder + type) is not { } template)
            return null;

        UiRect? parent = context.Resolve<RendererContainers>().FloorsOverlay;
        // Stored under its type, so the next layer view that shares the dictionary finds this pool
        // and builds no second one.
        return cellOverlayPools[type] = new GoPool(template, parent, quantity: 1);
    }
}
