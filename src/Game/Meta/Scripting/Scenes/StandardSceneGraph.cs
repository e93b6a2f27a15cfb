using Engine.Clips;
using Tilewind.Meta.Scripting.Graphs;
using Tilewind.Meta.Scripting.Graphs.Control;
using Tilewind.Meta.Scripting.Graphs.Effects;
using Tilewind.Meta.Scripting.Graphs.Listeners;
using Tilewind.Meta.Scripting.Graphs.Values;
using Tilewind.Meta.Scripting.Graphs.Variables;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>The graph that every episode scene plays, made from its tasks.</summary>
/// <remarks>
/// <c>EpisodeTaskCompletedEvent</c> with <see cref="StartingState"/> shows every part worn and arms every button; with the
/// name of a task's button it shows that part restored at once. A click on the button of a worn part restores it with effects.
/// <c>EpisodeIntroEvent</c> brings the guides in and always ends in <c>EpisodeIntroCompleteEvent</c>. Messages are
/// heard only while the scene is active.
/// </remarks>
public static class StandardSceneGraph
{
    public const string StartingState = "task_0";

    private const string Guides = "guides";
    private const string IdleClip = "idle";
    private const float LongestIntroSeconds = 6;

    /// <summary>Adds the graph to the root of a scene.</summary>
    /// <param name="scene">The root of the scene's template.</param>
    /// <param name="tasks">Each task's build button, whose name stands for the task in messages, and its part.</param>
    /// <param name="guides">
    /// The parent of the guides' figures, or null. They play the clip "intro car" and then loop "idle".
    /// </param>
    public static ActionSceneGraph AddTo(
        SceneObject scene, IReadOnlyList<(UiButton Button, SceneTaskPart Part)> tasks, SceneObject? guides = null)
    {
        guides?.GetOrAdd<SceneIntroMarker>();
        if (guides is not null && guides.GetInChildren<PartFollower>(includeInactive: true) is null)
            guides.Add<PartFollower>();

        scene.GetOrAdd<ActionSceneGraphContext>();
        return scene.Add<ActionSceneGraph>(runner =>
        {
            runner.Graph = Build(tasks.Select(static task => task.Button.Name));
            runner.SetReferenceValue(Guides, guides);
            foreach ((UiButton button, SceneTaskPart part) in tasks)
            {
                runner.SetReferenceValue(button.Name, button);
                runner.SetReferenceValue(WornOf(button.Name), part.Worn);
                runner.SetReferenceValue(RestoredOf(button.Name), part.Restored);
            }
        });
    }

    private static ActionGraph Build(IEnumerable<string> taskNames)
    {
        var graph = new ActionGraphBuilder(nameof(StandardSceneGraph));
        EntryPointActionNode entry = graph.Entry();
        var reset = entry.Then(new EpisodeTaskCompletedEventListenerActionNode { TaskUid = StartingState });
        reset.On(EpisodeTaskCompletedEventListenerActionNode.OnCompleted, reset);
        foreach (string task in taskNames)
            AddTask(entry, reset, task);

        var intro = entry.Then(new EventListenerEpisodeIntroActionNode());
        var entrance = new SubGraphActionNode { Graph = BuildEntrance() }.WithInput(Guides).Reading(Guides, Exposed(Guides));
        intro.On(EventListenerEpisodeIntroActionNode.OnCompleted, entrance).Then(intro);
        entrance.Then(new TriggerIntroCompleteEvent());
        return graph.Build();
    }

    private static void AddTask(EntryPointActionNode entry, FlowInActionNode reset, string task)
    {
        const string heard = EpisodeTaskCompletedEventListenerActionNode.OnCompleted;
        SceneObjectVariableActionNode worn = Exposed(WornOf(task));
        SceneObjectVariableActionNode restored = Exposed(RestoredOf(task));
        var button = new ButtonVariableActionNode { Variable = new(task) };
        var isRestored = new ActiveSelfActionNode().Reading(ActiveSelfActionNode.Obj, restored);

        // Each message for the task restarts the wait for its button, and so cuts off an outro that is playing.
        var done = entry.Then(new EpisodeTaskCompletedEventListenerActionNode { TaskUid = task });
        RestartActionNode restart = done.Then(new RestartActionNode());
        reset.On(heard, Show(worn, true)).Then(Show(restored, false)).Then(done);
        done.On(heard, Show(worn, false)).Then(Show(restored, true)).Then(restart);

        ButtonClickActionNode click = restart
            .On(RestartActionNode.Body, new IfActionNode())
            .Reading(IfActionNode.Condition, isRestored, ActiveSelfActionNode.Output)
            .On(BranchActionNode.False, new ButtonClickActionNode().Reading(ButtonClickActionNode.Target, button));

        // Both effects move up the part, so that one picture takes the other's place without a gap.
        click.Then(Show(restored, true)).Then(OnMaskOf(restored, new IntroEffectActionNode { ShowVfx = true }));
        click.Then(OnMaskOf(worn, new OutroEffectActionNode())).Then(Show(worn, false));
    }

    /// <summary>Ends when the guides stand, at once without guides, and after a time limit when a node fails.</summary>
    private static ActionGraph BuildEntrance()
    {
        var graph = new ActionGraphBuilder("GuidesEntrance");
        var guides = new SceneObjectVariableActionNode { VariableName = Guides };
        var marker = new GetComponentActionNode { Type = ComponentType.SceneIntroMarker, IncludeInactive = true }
            .Reading(ComponentLookupActionNode.Target, guides);
        var figures = new GetComponentsActionNode { Type = ComponentType.UiSkeleton, IncludeInactive = true }
            .Reading(ComponentLookupActionNode.Target, guides);
        var exit = new ExitPointActionNode();
        EntryPointActionNode entry = graph.Entry();
        entry.Then(new DelayActionNode { DelayTime = LongestIntroSeconds }).Then(exit);

        IfNullActionNode hasNoGuides = entry.Then(new IfNullActionNode().Reading(IfNullActionNode.Object, guides));
        hasNoGuides.On(BranchActionNode.True, exit);
        ForeachActionNode each = hasNoGuides
            .On(BranchActionNode.False, new SceneIntroCharactersActionNode())
            .Reading(SceneIntroCharactersActionNode.Target, marker, GetComponentActionNode.Component)
            .Then(new ForeachActionNode())
            .Reading(ForeachActionNode.Collection, figures, GetComponentsActionNode.Components);
        each.On(ForeachActionNode.Loop, new PlaySkeletonAnimationActionNode { AnimationName = IdleClip, Loop = true })
            .Reading(PlaySkeletonAnimationActionNode.Skeleton, each, ForeachActionNode.Element)
            .Then(new ExitPointActionNode());
        each.Then(exit);
        return graph.Build();
    }

    private static string WornOf(string task) => $"{task}/worn";

    private static string RestoredOf(string task) => $"{task}/restored";

    private static SceneObjectVariableActionNode Exposed(string name) => new() { Variable = new(name) };

    private static SetActiveActionNode Show(GraphNode target, bool isShown) =>
        new SetActiveActionNode { IsActive = isShown }.Reading(SetActiveActionNode.Target, target);

    private static BaseEffectActionNode OnMaskOf(GraphNode holder, BaseEffectActionNode effect)
    {
        var mask = new GetComponentActionNode { Type = ComponentType.RectMask, IncludeInactive = true };
        mask.Reading(ComponentLookupActionNode.Target, holder);
        return effect.Reading(BaseEffectActionNode.ClipRect, mask, GetComponentActionNode.Component);
    }
}
