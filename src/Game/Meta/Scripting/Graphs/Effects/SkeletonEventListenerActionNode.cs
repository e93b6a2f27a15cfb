namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Plays a clip of a figure and goes on at one of its marks, or when the clip has been through without it.</summary>
public sealed class SkeletonEventListenerActionNode : PlaySkeletonAnimationActionNode
{
    /// <summary>The <c>ClipMark.Call</c> to wait for.</summary>
    [Authored]
    public string EventName { get; set; } = "";

    private protected override Task HoldFlow(ClipWatch clip, CancellationToken cancellationToken) =>
        Frames.Until(() => clip.HasPassed(EventName) || clip.IsOver, cancellationToken);
}
