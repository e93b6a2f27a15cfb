using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>The base of cell overlays that are more than a flat sprite.</summary>
public abstract class CellOverlayView : ActivePoolItem
{
    [Authored]
    internal WorldSprite? SpriteRenderer;

    /// <summary>The overlay type, which selects the pool that the view returns to.</summary>
    [field: Authored]
    public CellOverlayType OverlayType { get; set; }

    public UiRect Rect => (UiRect)Transform;

    public virtual void InitByContext(IContext context)
    {
    }

    public virtual void Init(ICellLayer layer)
    {
        if (SpriteRenderer is not null)
            SpriteRenderer.Order = layer.CurrentOrder;
    }

    public virtual void Hide() => SpriteRenderer?.SetAlpha(0);

    /// <summary>Makes room for a block that covers the cell.</summary>
    public virtual void HideForTnt() => SpriteRenderer?.SetAlpha(0);

    public virtual void Reveal(float time) => SpriteRenderer?.DoAlpha(1, time);

    public virtual void Animate(CellAnimation animation)
    {
    }

    public virtual void OnUpdate(ICellLayer layer)
    {
    }

    public virtual void OnTileEntered()
    {
    }

    public virtual void OnTileDestroyedNear()
    {
    }

    /// <summary>Plays the overlay's end effect and returns it to its pool.</summary>
    public virtual void DestroySelfWithFx(GoPool? pool) => ReturnTo(pool);

    public void ReturnTo(GoPool? pool)
    {
        if (pool is null)
            SceneObject.Destroy();
        else
            pool.Release(SceneObject);
    }
}
