/*
 * Builds the squid tile and wires it into SquidLayerRenderer. The figure and the marks both sit
 * under the "Shaken" object, whose animator moves them together.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Layers.Kinds.Large;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "SquidTile")]
internal static class SquidTemplate
{
    private const float WishScale = 0.45f;

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SquidLayerRenderer>((squid, root) =>
    {
        UiRect ground = ui.TileGround(root);
        squid.Content = ground;
        SceneObject shaken = ui.Object(ground.SceneObject, "Shaken");
        squid.Animator = shaken.TileClips("BoxMoves");
        // With a single sprite in the array, the random pick in the renderer's Setup has one
        // possible result.
        squid._damageSpritesHoles = [TileArt.Picture("squid_hole")];
        squid._damageSpritesCracks = [TileArt.Picture("squid_crack")];
        squid._squidLayerSubItemRenderer = shaken.Add<SquidLayerSubItemRenderer>(creature =>
            creature._skeleton = ui.TileFigure((UiRect)shaken.Transform, "Squid", "SquidTile"));
        // Show and Hide switch this parent, and with it the damage and wish pictures.
        SceneObject marks = squid._marks = ui.Object(shaken, "Marks");
        squid._damageCells =
        [
            .. Enumerable.Range(0, SquidTileLayer.MAX_SUBITEMS_COUNT)
                .Select(i => ui.TilePicture(marks, $"Damage{i}", "squid_hole", order: 1)),
        ];
        // Must be as long as _damageCells, because the renderer's Setup walks that array and uses
        // the same index here.
        squid._wishes =
        [
            .. Enumerable.Range(0, SquidTileLayer.MAX_SUBITEMS_COUNT)
                .Select(i => ui.TilePicture(marks, $"Wish{i}", "piece_red", WishScale, order: 2)),
        ];
        squid._pieces = TilesResourcesTemplate.Colors;
        squid._appearDelay = 0.1f;
    });
}
