/*
 * Takes sprite and size anew on each Init, and resets the alpha that Hide may have left at 0.
 */
namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>One picture over the whole cell.</summary>
public sealed class StandardOverlayView : CellOverlayView
{
    public override void Init(ICellLayer layer)
    {
        if (SpriteRenderer is not null)
        {
            SpriteRenderer.Sprite = layer.Sprite;
            SpriteRenderer.Size = Rect.Size;
            SpriteRenderer.Alpha = 1;
        }

        base.Init(layer);
    }
}
