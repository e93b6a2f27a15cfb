using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "SlotMachineTile")]
internal static class SlotMachineTemplate
{
    private static readonly float[] s_reels = [-0.5f, -0.02f, 0.46f];

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SlotMachineLayerRenderer>((machine, root) =>
    {
        SceneObject box = ui.Box(root, machine);
        ui.TilePicture(box, "Case", "slot_case");
        machine._reels = [.. s_reels.Select((x, i) => AddReel(ui, box, i, x))];
        machine.SkeletalAnimator = ui.TileFigure(box, "Covers", "SlotMachineTile", cells: 2);
        machine._bombSprite = TileArt.Picture("bomb");
        machine._propellerSprite = TileArt.Picture("propeller");
        machine._rowBreakerSprite = TileArt.Picture("line_breaker");
        machine._discoBallSprite = TileArt.Picture("color_bomb");
        machine._superDiscoBallSprite = TileArt.Picture("color_bomb_super");
        machine._appearDelay = 0.1f;
    });

    private static WorldSprite AddReel(UiBuilder ui, SceneObject box, int index, float x) =>
        ui.TilePicture(box, $"Reel{index}", "bomb", scale: 0.44f, at: new Vector2(x, 0.1f), order: 1);
}
