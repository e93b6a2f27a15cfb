/*
 * Fills a canvas with animated figures, tweened texts and images, and one particle effect, then
 * lets a FrameStage time its frames. The Add methods build the scene, and Place gives all of them
 * the same grid of positions. Everything has to be in place before the stage measures, because its
 * warm-up frames come first.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Content;
using Engine.Motion;
using Engine.Particles;
using Engine.Scene;
using Engine.Ui;

namespace Tilewind.Benchmarks.Engine;

/// <summary>One frame of a full board on which everything moves: 81 figures, 200 tweens, 60 texts and 500 particles.</summary>
public sealed class BusyFrame : IBenchmark
{
    private const int BoardSide = 9;
    private const int TweenCount = 200;
    private const int TextCount = 60;
    private const int ParticleCount = 500;

    public string Name => "busy-frame-ms";

    public double Measure(bool isShort)
    {
        // Disposal runs in reverse order, so the stage goes before the content that its rig came
        // from.
        using var content = ContentFolder.Open();
        using var stage = new FrameStage();
        Transform root = stage.Stage.Canvas.Transform;
        Rig rig = content.ReadRig("HenTile") ?? throw new InvalidOperationException("The content has no hen");
        for (int i = 0; i < BoardSide * BoardSide; i++)
            AddFigure(root, rig, i);

        for (int i = 0; i < TweenCount; i++)
            AddTweened(root, i);

        AddParticles(root);
        return stage.Measure(Name, isShort);
    }

    private static SceneObject Place(Transform parent, int column, int row)
    {
        // Cells are 112 units apart, and cell (4, 4) lies at the anchor: column 0 gives -448 and
        // column 8 gives 448.
        var placed = new SceneObject("placed", parent);
        ((UiRect)placed.Transform).AnchoredPosition = new Vector2((column - 4) * 112, (row - 4) * 112);
        return placed;
    }

    private static void AddFigure(Transform root, Rig rig, int number)
    {
        SkeletonView figure = Place(root, number % BoardSide, number / BoardSide).Add<SkeletonView>();
        figure.Rig = rig;
        figure.Play("Idle", loops: true);
    }

    private static void AddTweened(Transform root, int number)
    {
        // Nine columns and seven rows have no common factor, so 63 cells are filled before one
        // repeats; 200 objects put three or four on each.
        SceneObject moved = Place(root, number % BoardSide, number % 7);
        if (number < TextCount)
            moved.Add<UiText>().Text = "1,250";
        else
            moved.Add<UiImage>();

        moved.Transform.LocalMoveBy(new Vector3(40, 20, 0), 1).Repeat(-1, LoopKind.BackAndForth);
    }

    private static void AddParticles(Transform root)
    {
        const float life = 2;
        // 250 particles a second that live for 2 seconds make 500 at once, but only after the
        // first 2 seconds.
        Place(root, 4, 4).Add<ParticleEffect>(effect => effect.Recipe = new ParticleRecipe
        {
            PerSecond = ParticleCount / life,
            Life = life,
            Loops = true,
        });
    }
}
