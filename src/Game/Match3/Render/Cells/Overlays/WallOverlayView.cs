using System.Numerics;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>A bar along one side of the cell.</summary>
public sealed class WallOverlayView : CellOverlayView
{
    /// <summary>How thick a wall is, as a share of the cell.</summary>
    private const float ThinningFactor = 0.3f;

    /// <summary>The wall's sprites by remaining hits, beginning with the one for the last hit.</summary>
    [Authored]
    internal Sprite?[] DestructibleWall = [];

    public override void Init(ICellLayer layer)
    {
        Refresh(layer);
        (float angle, Vector2 side) = layer.State switch
        {
            CellLayerState.WallTop => (180, Vector2.UnitY),
            CellLayerState.WallLeft => (-90, -Vector2.UnitX),
            CellLayerState.WallRight => (90, Vector2.UnitX),
            _ => (0f, -Vector2.UnitY),
        };

        Vector2 size = Rect.Size;
        Rect.SizeDelta = size with { Y = size.Y * ThinningFactor };
        Rect.LocalPosition += new Vector3(size / 2 * side, 0);
        Rect.LocalAngle = angle;
        if (SpriteRenderer is not null)
        {
            SpriteRenderer.Size = Rect.SizeDelta;
            SpriteRenderer.Alpha = 1;

            // Light falls from above on every wall.
            SpriteRenderer.Transform.LocalAngle = layer.State is CellLayerState.WallTop or CellLayerState.WallRight ? 180 : 0;
        }

        base.Init(layer);
    }

    public override void OnUpdate(ICellLayer layer) => Refresh(layer);

    private void Refresh(ICellLayer layer)
    {
        if (SpriteRenderer is null || layer.OverlayType != CellOverlayType.DestructibleWallsOverlay)
            return;

        int index = Math.Clamp(layer.WallCount, 1, DestructibleWall.Length) - 1;
        SpriteRenderer.Sprite = DestructibleWall.ElementAtOrDefault(index);
    }
}
