using Engine.Clips;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Scenes;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Plays the entrance of the figures that ride on the first <see cref="PartFollower"/> below a marker.</summary>
/// <remarks>The flow goes on when the first figure's clip is over. The node fails without a marker.</remarks>
public sealed class SceneIntroCharactersActionNode : FlowInActionNode
{
    public const string Target = nameof(Target);
    public const string DefaultAnimationName = "intro car";

    public SceneIntroCharactersActionNode()
    {
        AddInput(Target);
        AddInput(nameof(AnimationName), ConnectionKind.Multiple);
    }

    /// <summary>Empty for <see cref="DefaultAnimationName"/>. The input of this name is not read.</summary>
    [Authored]
    public string AnimationName { get; set; } = "";

    protected override async Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        SceneIntroMarker target = this.ReadInput<SceneIntroMarker>(Target).OrNull()
            ?? throw new InvalidOperationException($"{nameof(SceneIntroCharactersActionNode)} has no target");
        if (AnimationName.Length == 0)
            AnimationName = DefaultAnimationName;
        if (target.SceneObject.GetInChildren<PartFollower>() is not { } follower)
            return;

        List<SkeletonView> figures = follower.SceneObject.GetAllInChildren<SkeletonView>(includeInactive: true);
        if (figures.Count == 0)
        {
            QzvDebug.LogError(LogCat.Graph, "UiSkeleton is empty");
            return;
        }

        List<ClipRun?> runs = figures.ConvertAll(figure => figure.Play(AnimationName));
        if (runs[0] is not { } first)
            return;

        using var clip = new ClipWatch(figures[0], first);
        await Frames.Until(() => clip.IsOver, cancellationToken);
    }
}
