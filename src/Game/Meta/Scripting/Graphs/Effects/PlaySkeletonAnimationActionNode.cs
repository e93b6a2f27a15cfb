/*
 * Starts a clip on the connected figure, then hands a ClipWatch to HoldFlow, which decides how
 * long the flow waits. A derived node changes only that wait by overriding HoldFlow. A missing
 * figure, an empty name or an unknown clip is logged, and the successors still start.
 */
using Engine.Clips;
using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Plays a clip of a figure. A clip that does not loop holds the flow until it is over.</summary>
public class PlaySkeletonAnimationActionNode : FlowInActionNode
{
    public const string Skeleton = nameof(Skeleton);

    public PlaySkeletonAnimationActionNode()
    {
        AddInput(Skeleton);
        AddInput(nameof(AnimationName), ConnectionKind.Multiple);
        AddInput(nameof(Loop), ConnectionKind.Multiple);
    }

    [Authored]
    public string? AnimationName { get; set; }

    [Authored]
    public bool Loop { get; set; }

    [Authored]
    public int Track { get; set; }

    [Authored]
    public float TimeScale { get; set; } = 1;

    protected override async Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (this.ReadInput<SkeletonView>(Skeleton).OrNull() is not { } skeleton)
        {
            QzvDebug.LogError(LogCat.Flow, $"Skeleton is null for {AnimationName}");
            return;
        }

        // The connected value replaces the authored one and is kept in the property. A connected
        // value that is not a string reads as null and ends at the check below.
        AnimationName = this.ReadInput(nameof(AnimationName), AnimationName);
        if (string.IsNullOrEmpty(AnimationName))
        {
            QzvDebug.LogError(LogCat.Flow, $"Animation Name is empty for {skeleton.Name}");
            return;
        }

        Loop = this.ReadInput(nameof(Loop), Loop);
        if (skeleton.Play(AnimationName, Loop, Track) is not { } run)
        {
            QzvDebug.LogError(LogCat.Flow, $"Animation {AnimationName} not found in {skeleton.Name}");
            return;
        }

        run.Speed = TimeScale;
        using var clip = new ClipWatch(skeleton, run);
        skeleton.Advance(0);
        await HoldFlow(clip, cancellationToken);
    }

    /// <summary>
    /// For a looping clip the completed task lets the flow go on at once, and the caller then
    /// disposes the watch while the clip keeps playing.
    /// </summary>
    private protected virtual Task HoldFlow(ClipWatch clip, CancellationToken cancellationToken) =>
        Loop ? Task.CompletedTask : Frames.Until(() => clip.IsOver, cancellationToken);
}
