/*
 * Shows a one-colour tile as a single sprite that the tile's template assigns. Layer, order, alpha
 * and picture all go to that sprite, and each of these calls does nothing while it is missing.
 */
using System.Numerics;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Plain;

/// <summary>Draws a tile of one colour.</summary>
public sealed class NormalTileRenderer : TileLayerRendererBase, IIconFx
{
    [Authored]
    internal WorldSprite? _tileImage;

    public float Alpha
    {
        set
        {
            if (_tileImage is not null)
                _tileImage.Alpha = value;
        }
    }

    public OrderLayer SortLayer
    {
        set
        {
            if (_tileImage is not null)
                _tileImage.Layer = value;
        }
    }

    /// <summary>
    /// Changes the order relative to its present value, so each raise needs a matching
    /// RemoveFromSortOrder with the same number: 2 raised by 10 is 12, and lowering by 10 gives 2
    /// again.
    /// </summary>
    public void AddToSortOrder(int increment)
    {
        if (_tileImage is not null)
            _tileImage.Order += increment;
    }

    public void RemoveFromSortOrder(int decrement) => AddToSortOrder(-decrement);

    public void SetData(Sprite? icon, Vector2 cellSize) => SetData(new TileViewData { Sprite = icon, CellSize = cellSize });

    public void SetData(TileViewData data)
    {
        if (_tileImage is null)
            return;

        _tileImage.Sprite = data.Sprite;
        // A size of about zero keeps the old scale, so the tile doesn't vanish. Depth reuses the
        // width: a cell of 0.9 by 1.1 gives the scale (0.9, 1.1, 0.9).
        if (data.CellSize.LengthSquared() >= 1e-10f)
            _tileImage.Transform.LocalScale = new Vector3(data.CellSize.X, data.CellSize.Y, data.CellSize.X);
    }
}
