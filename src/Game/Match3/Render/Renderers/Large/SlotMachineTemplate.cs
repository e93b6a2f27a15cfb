/*
 * Builds the scene objects of a slot machine tile and hands them to its SlotMachineLayerRenderer.
 * Build makes the box with its case, calls AddReel once for each entry of s_windows, then adds the
 * covers and looks up the bomb, propeller, rocket and disco ball sprites. AddReel makes one
 * clipped strip with its own SlotMachineItemRenderer.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "SlotMachineTile")]
internal static class SlotMachineTemplate
{
    /// <summary>
    /// The pictures are created inactive to the level: they start as the bomb and are only
    /// placeholders for the strip to fill.
    /// </summary>
    private const int PicturesOnReel = 5;
    /// <summary>
    /// In cells, and used both for the clip height and for the strip's distance, so the two stay
    /// equal.
    /// </summary>
    private const float ReelHeight = 0.5f;

    // The middles of the windows in the picture of the case.
    private static readonly Vector2[] s_windows = [new(-0.402f, 0.1f), new(-0.055f, 0.1f), new(0.293f, 0.1f)];

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SlotMachineLayerRenderer>((machine, root) =>
    {
        SceneObject box = ui.Box(root, machine);
        ui.TilePicture(box, "Case", "slot_case");
        machine._reels = [.. s_windows.Select((window, i) => AddReel(ui, box, i, window))];
        machine.SkeletalAnimator = ui.TileFigure(box, "Covers", "SlotMachineTile", cells: 2);
        machine._bombSprite = TileArt.Picture("bomb");
        machine._propellerSprite = TileArt.Picture("propeller");
        machine._rowBreakerSprite = TileArt.Picture("line_breaker");
        machine._discoBallSprite = TileArt.Picture("color_bomb");
        machine._superDiscoBallSprite = TileArt.Picture("color_bomb_super");
        machine._appearDelay = 0.1f;
    });

    private static SlotMachineItemRenderer AddReel(UiBuilder ui, SceneObject box, int index, Vector2 window)
    {
        // Sizes and places are in cells and become scene units through TileArt.Cell. Windows lie
        // about 0.347 apart and a reel is 0.29 wide, so neighbours keep a gap of about 0.057.
        SceneObject reel = ui.Object(box, $"Reel{index}", new Vector2(0.29f, ReelHeight) * TileArt.Cell, window * TileArt.Cell);
        reel.Add<UiClip>(static clip => clip.Radius = 0.04f * TileArt.Cell);
        return reel.Add<SlotMachineItemRenderer>(strip =>
        {
            strip._distance = ReelHeight * TileArt.Cell;
            strip._slotTokens =
                [.. Enumerable.Range(0, PicturesOnReel).Select(i => ui.TilePicture(reel, $"Picture{i}", "bomb", scale: 0.26f))];
        });
    }
}
