using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Lets the pictures of an effect be drawn in cells, however large these are on the screen.</summary>
public sealed class CellSpace : QzvComponent
{
    /// <summary>The container whose children are measured in cells from its centre.</summary>
    [Authored]
    internal UiRect _art = null!;

    public void Fit(Vector2 cellSize)
    {
        if (Transform is UiRect root)
            root.SizeDelta = cellSize;

        _art.LocalScale = new Vector3(cellSize, 1);

        // Ribbons lie in the world, so the scale doesn't reach them.
        float ribbonScale = cellSize.X * (Transform.Parent?.WorldScale.X ?? 1);
        foreach (WorldTrail trail in SceneObject.GetAllInChildren<WorldTrail>(includeInactive: true))
            trail.Width *= ribbonScale;
    }
}
