using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>Draws what is more than a flat picture on a cell.</summary>
public abstract class CellOverlayView : ActivePoolItem
{
    [Authored]
    internal WorldSprite? SpriteRenderer;

    /// <summary>Whose pool it returns to.</summary>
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

    /// <summary>Leaves the board with whatever it shows at its end.</summary>
    public virtual void DestroySelfWithFx(GoPool? pool) => ReturnTo(pool);

    public void ReturnTo(GoPool? pool)
    {
        if (pool is null)
            SceneObject.Destroy();
        else
            pool.Release(SceneObject);
    }
}
