using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>How boxes lie on their two by two cells, and in the help panel.</summary>
internal static class BoxGeometry
{
    public const int CellsOnBoard = 2;

    public static void SetOffsets(TileLayerRendererBase box)
    {
        box.TileBaseMaxOffset = CellsOnBoard;
        box.TileHelpMinOffset = 0.35f;
        box.TileHelpMaxOffset = 1.3f;
    }

    /// <summary>Fits the box's contents to its size.</summary>
    public static void FitBox(this UiRect content, float minOffset, float maxOffset)
    {
        content.UpdateRectForTile(minOffset, maxOffset);
        content.LocalScale = new Vector3(new Vector2((minOffset + maxOffset) / CellsOnBoard), 1);
    }
}
