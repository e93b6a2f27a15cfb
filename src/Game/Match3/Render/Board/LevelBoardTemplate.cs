/*
 * Builds the object tree of a level's board and wires it to its GridController. The slot, the
 * shaken object, a group and the board are nested in that order, so that the reveal can slide the
 * slot while a shake moves an object inside it. The board holds the perimeter, one canvas for each
 * container, the hint's outline, the overlay and the rain. The controller is added last, because
 * its setup takes the transforms of these objects.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Containers;

namespace Tilewind.Match3.Render.Board;

/// <summary>The board of a level screen, as large as the room that the screen gives it.</summary>
[Template(Name)]
internal static class LevelBoardTemplate
{
    public const string Name = "LevelBoard";

    // From the back to the front. Tiles and what lies on them draw themselves between 10 and 130.
    private static readonly (ContainerType Container, int Order)[] s_containers =
    [
        (ContainerType.Floors, 0),
        (ContainerType.FloorsOverlay, 5),
        (ContainerType.Tiles, 10),
        (ContainerType.TilesOverlay, 140),
        (ContainerType.FormingBoosts, 145),
        (ContainerType.LineBreakers, 150),
        (ContainerType.UnderFX, 155),
        (ContainerType.FX, 160),
        (ContainerType.ParticleFx, 165),
        (ContainerType.ScoreFx, 170),
        (ContainerType.CollectEventTileFx, 175),
    ];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject area = ui.Root();
        SceneObject slot = ui.Object(area, "RootBoard");
        // GridController finds this object by going up two parents from the board. Adding or
        // removing a level between them would make it shake a different object.
        SceneObject shaken = ui.Object(slot, "Shaken");
        SceneObject group = ui.Object(shaken, "Group");
        SceneObject board = ui.Object(group, "Board", new Vector2(100));

        SceneObject perimeter = ui.Object(board, "Perimeter", new Vector2(100));
        perimeter.Add<PerimeterRenderer>();
        foreach ((ContainerType container, int order) in s_containers)
        {
            SceneObject layer = ui.Object(board, container.ToString());

            // Effects are placed from the corner of the board, as tiles are.
            ((UiRect)layer.Transform).Pivot = Vector2.Zero;
            layer.Add<UiCanvas>(canvas => (canvas.Mode, canvas.OverridesOrder, canvas.Order) = (CanvasMode.World, true, order));
        }

        SceneObject hint = ui.Object(board, "HintPerimeter", new Vector2(100));
        MakeHintPerimeter(hint);
        SceneObject overlay = ui.Object(board, "Overlay", new Vector2(100));
        SceneObject rain = ui.Object(board, "Rain");
        board.Add<GridController>(controller =>
        {
            // The reveal moves the slot, and its width also decides how far a small board may
            // grow.
            controller._rootBoardTransform = (UiRect)slot.Transform;
            controller._perimeterTransform = (UiRect)perimeter.Transform;
            controller._hintRectTransform = (UiRect)hint.Transform;
            controller._overlayRectTransform = (UiRect)overlay.Transform;
            controller._rainRectTransform = (UiRect)rain.Transform;
            // The middle key goes past 1, so the board runs a little beyond its place and comes
            // back. For a start of 990, a value of 1.02 puts it at 990 * (1 - 1.02) = -19.8.
            controller._gridRevealEase =
                new Curve(new CurveKey(0, 0, 2.6f), new CurveKey(0.72f, 1.02f, 0), new CurveKey(1, 1, 0));
            // Lets a small board grow by up to a quarter. With the field's default of 1 it would
            // not grow at all.
            controller._largestScale = 1.25f;
        });
        return area;
    }

    private static void MakeHintPerimeter(SceneObject outline)
    {
        // Order 142 puts the sparks above TilesOverlay at 140 and below FormingBoosts at 145, so
        // this number must stay between those two.
        outline.Add<UiCanvas>(static canvas =>
            (canvas.Mode, canvas.OverridesOrder, canvas.Order) = (CanvasMode.World, true, 142));
        ParticleEffect sparks = outline.Add<ParticleEffect>(static effect =>
        {
            // The sparks have no outline until HintPerimeterRenderer sets one, and it then starts
            // them itself.
            effect.PlaysWhenShown = false;
            // At 60 sparks each second and lives of 0.4 to 0.8 seconds, about 36 are alive at once
            // if the lives are spread evenly. Without the picture the list is empty.
            effect.Recipe = new ParticleRecipe
            {
                Pictures = TileArt.Picture("sparkle") is { } spark ? [spark] : [],
                Colors = [Tint.White, Tint.Parse("fff27a")],
                PerSecond = 60,
                Loops = true,
                Area = ParticleArea.Outline,
                Life = (0.4f, 0.8f),
                Size = (18, 34),
                Speed = (4, 18),
                Spin = (-90, 90),
                Additive = true,
            };
        });
        outline.Add<HintPerimeterRenderer>(renderer => renderer._perimeterEffect = sparks);
    }
}
