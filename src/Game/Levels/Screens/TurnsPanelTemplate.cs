using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Screens;

/// <summary>A card with the number of moves.</summary>
[Template(Name)]
internal static class TurnsPanelTemplate
{
    public const string Name = "TurnsPanel";

    public static readonly Vector2 Size = new(184, 204);

    private static readonly TextStyle s_number = TextStyle.Amount with
    {
        Size = 104,
        Color = Tint.Parse("FF9A66"),
        Foot = Tint.Parse("EE4A4C"),
    };

    private static readonly ClipKey[] s_throb = [new(0, 1), new(0.25f, 1.16f), new(0.6f, 1)];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: Size);
        root.NameForTutorials(Match3Element.Moves);
        ui.Piece(root, "Card", "slot", Size).CatchesPointer = false;
        UiText title = ui.Label(root, "Title", "LEVEL_MOVES", TextStyle.Label, new(148, 44), new(0, 60));
        UiText number = ui.Value(root, "Number", "", s_number, new(152, 120), new(0, -18));
        SceneObject counter = number.SceneObject;
        Animator warning = counter.Add<Animator>(static animator =>
        {
            animator.Clips = new ClipSet([], [MakeWarning()]);
            animator.Enabled = false;
        });
        AnimatableNumberText newMoves = counter.Add<AnimatableNumberText>(static text => text._commaFormatting = false);
        ParticleEffect hit = CounterSparks.Add(
            ui.Object(root, "Hit", Size), count: 16, life: (0.4f, 0.7f), size: (24, 52), speed: (160, 380));
        root.Add<TurnsPanelController>(panel =>
        {
            panel._animator = warning;
            panel._numberText = number;
            panel._titleText = title;
            panel._newMovesAnimator = newMoves;
            panel._hitParticleSystem = hit;
        });
        return root;
    }

    private static Clip MakeWarning() => new(Animator.MainState, Seconds: 0.9f, Loops: true,
    [
        new ClipTrack(ClipSet.Root, PartValue.ScaleX, s_throb),
        new ClipTrack(ClipSet.Root, PartValue.ScaleY, s_throb),
    ]);
}
