/*
 * Builds one piece of the frame: four quarter sprites, each with a cap as its child, and the
 * sprite sets of the stages. All of it goes to EdgeRenderer, whose Init picks the set, places and
 * turns the quarters, and shows a cap only on a corner.
 */
using System.Numerics;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Outline;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Board;

/// <summary>A piece of the leather frame, with brass on the corners. Hard levels dye the leather.</summary>
[Template(Name)]
internal static class BoardEdgeTemplate
{
    public const string Name = "BoardEdge";

    private const int FrameOrder = 1;
    private const int CapOrder = 3;

    // In the picture of the fitting the board's corner lies 16 units from the middle, and a cell has 256 units.
    private const float CapShift = 0.25f + (16 / 256f);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new Vector2(100));
        WorldSprite[] quarters = new WorldSprite[Edge.QuarterCount];
        WorldSprite[] caps = new WorldSprite[Edge.QuarterCount];
        for (int i = 0; i < Edge.QuarterCount; i++)
        {
            quarters[i] = ui.Object(root, $"Quarter{i}", Vector2.One).Add<WorldSprite>(static image => image.Order = FrameOrder);
            // As a child of its quarter, the cap turns with it and disappears when the quarter is
            // switched off.
            caps[i] = ui.Object(quarters[i].SceneObject, "Cap", Vector2.One).Add<WorldSprite>(static image =>
            {
                image.Order = CapOrder;
                image.Sprite = TileArt.Picture("frame_cap");
            });
        }

        root.Add<EdgeRenderer>(edge =>
        {
            edge._quarterImages = quarters;
            edge._capImages = caps;
            // These are the quarter's own axes. A quarter is half a cell wide, so 0.25 leads from
            // its middle to its edge; 16 / 256 adds 0.0625, which makes 0.3125 cells.
            edge._capPlace = new Vector2(CapShift, -CapShift);
            edge._capSize = 144 / 256f;
            // EdgeRenderer uses the stage's number as the index into this array, so the entries
            // must keep the order of the enum's values.
            edge._stageEdgeSpritesPairs =
            [
                FindSprites(Stage.Good, ""),
                FindSprites(Stage.Better, "_super"),
                FindSprites(Stage.Best, "_hard"),
                FindSprites(Stage.Complete, "_super"),
            ];
        });
        return root;
    }

    private static StageEdgeSpritesPair FindSprites(Stage stage, string color) => new(
        stage,
        TileArt.Picture($"frame_corner{color}"),
        TileArt.Picture($"frame_recess{color}"),
        TileArt.Picture($"frame_face{color}"));
}
