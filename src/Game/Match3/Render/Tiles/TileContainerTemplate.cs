using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Components;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The view of any tile, still without its layers.</summary>
[Template(Name)]
internal static class TileContainerTemplate
{
    public const string Name = "TileContainer";

    // Pieces don't reach down to the edge of their cell.
    private static readonly Vector2 s_foot = new(0.5f, 0.1f);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new Vector2(100));

        // Clips move the body, and tweens what lies in it, so neither disturbs the other.
        SceneObject body = ui.Object(root, "Body");
        ((UiRect)body.Transform).Pivot = s_foot;
        SceneObject layers = ui.Object(body, "Layers");
        root.Add<TileView>(view => view._layersContainer = (UiRect)layers.Transform);
        root.Add<TileAnimator>();
        root.TileClips("TileMoves");
        root.Add<TileContainerMainAnimBehaviour>();
        return root;
    }
}
