/*
 * Builds three chain pictures under a holder whose scale makes one unit of local position a
 * hundredth of a cell, so the renderer's -9 means 9% of a cell.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

/// <summary>The renderer moves the chains by hundredths of a cell.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "Chain")]
internal static class ChainTemplate
{
    private const float Hundredth = TileArt.Cell / 100;

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ChainLayerRenderer>((renderer, root) =>
    {
        SceneObject links = ui.Object(root, "Links", Vector2.One);
        links.Transform.LocalScale = new Vector3(Hundredth, Hundredth, 1);
        renderer._chainTransforms = ui.TileStack(links, "chain_link_1", "chain_link_2", "chain_link_3");
        foreach (SceneObject chain in renderer._chainTransforms)
        {
            WorldSprite picture = chain.Get<WorldSprite>()!;
            // The holder scales its children by Hundredth, so dividing by it here keeps the
            // picture at its drawn size.
            picture.Size /= Hundredth;

            // The last one to go holds the lock.
            picture.Order = -picture.Order;
        }
    });
}
