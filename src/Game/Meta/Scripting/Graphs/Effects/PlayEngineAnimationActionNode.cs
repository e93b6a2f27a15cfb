/*
 * Starts a named animator state and holds the flow for a delay taken from the clip's length, not
 * from watching the animator. A missing animator or an empty name is logged, and the flow still
 * goes on at once.
 */
using Engine.Clips;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Plays a state of an animator and holds the flow for the length of its clip.</summary>
public sealed class PlayEngineAnimationActionNode : FlowInActionNode
{
    public const string Animator = nameof(Animator);

    public PlayEngineAnimationActionNode() => AddInput(Animator, ConnectionKind.Multiple);

    [Authored]
    public string AnimationName { get; set; } = "";

    protected override Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (this.ReadInput<Animator>(Animator).OrNull() is not { } animator || AnimationName.Length == 0)
        {
            QzvDebug.LogError(LogCat.Graph, "PlayEngineAnimationAction: Animation is null or animation name is empty.");
            return Task.CompletedTask;
        }

        animator.Enabled = true;
        animator.Play(AnimationName);
        // The length is looked up under the same name that was played, so the state and its clip
        // must share it.
        return Frames.Delay(animator.ClipLength(AnimationName), cancellationToken);
    }
}
