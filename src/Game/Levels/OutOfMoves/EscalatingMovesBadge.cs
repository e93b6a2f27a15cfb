/*
 * Builds the badge as a child of the given moves object and wires its parts into an
 * EscalatingMoves component. The animator gets a main clip that keeps the badge invisible, and one
 * drop clip for each trigger of that component. MakeDrop gives both drops the same motion, so they
 * differ only in name.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>A small plate with the additional moves, which drops into the number beside it.</summary>
internal static class EscalatingMovesBadge
{
    private const float Seconds = 1.3f;

    public static EscalatingMoves Add(UiBuilder ui, SceneObject moves, Vector2 at)
    {
        SceneObject badge = ui.Object(moves, "Escalation", new(96), at);
        badge.Add<UiGroup>();
        UiText count = ui.Badge(badge, "Badge", size: 96);
        // The plate's image is on the parent of the count's text, which relies on how UiBuilder
        // nests a badge.
        UiImage ground = count.Transform.Parent!.SceneObject.Get<UiImage>()!;
        Animator animator = badge.Add<Animator>(static added => added.Clips = new ClipSet([],
        [
            new Clip(Animator.MainState, 0.1f, Tracks: [new ClipTrack(ClipSet.Root, PartValue.Alpha, [new ClipKey(0, 0)])]),
            MakeDrop(EscalatingMoves.JustMovesTrigger),
            MakeDrop(EscalatingMoves.MovesPlusBoostersTrigger),
        ]));
        return badge.Add<EscalatingMoves>(escalation =>
        {
            escalation._movesCount = count;
            escalation._animator = animator;
            escalation._badgeItemsImages = [ground];
            escalation._badgeItemsTexts = [count];
        });
    }

    /// <summary>
    /// The badge fades in within 0.15 s and springs from 0.3 to full size by 0.3 s. It rests until
    /// 1 s, then sinks by 80 and shrinks to half until 1.3 s, fading out only from 1.2 s on.
    /// </summary>
    private static Clip MakeDrop(string name) => new(name, Seconds, Tracks:
    [
        new ClipTrack(ClipSet.Root, PartValue.Alpha, [new(0, 0), new(0.15f, 1), new(1.2f, 1), new(Seconds, 0)]),
        new ClipTrack(ClipSet.Root, PartValue.ScaleX, [new(0, 0.3f), new(0.3f, 1, Ease.OutBack), new(1, 1), new(Seconds, 0.5f)]),
        new ClipTrack(ClipSet.Root, PartValue.ScaleY, [new(0, 0.3f), new(0.3f, 1, Ease.OutBack), new(1, 1), new(Seconds, 0.5f)]),
        new ClipTrack(ClipSet.Root, PartValue.Y, [new(0, 0), new(1, 0), new(Seconds, -80, Ease.InSine)]),
    ]);
}
