/*
 * Runs action graphs and scene figures against a stage whose time moves only when a test steps it.
 * A test wires nodes onto the builder, calls Start and advances the stage, then compares the names
 * collected in the shared output list. Start builds the graph at its first call and reuses it
 * afterwards, so nodes have to be wired before that. Messages go through the dispatcher that the
 * constructor registers in the context.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Scene;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Scripting.Graphs;
using Tilewind.Meta.Scripting.Graphs.Control;
using Tilewind.Meta.Scripting.Graphs.Effects;
using Tilewind.Meta.Scripting.Graphs.Listeners;
using Tilewind.Meta.Scripting.Graphs.Variables;
using Tilewind.Meta.Scripting.Scenes;
using Tilewind.Ui;

namespace Tilewind.Tests.Meta.Scripting;

public sealed class ActionGraphTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly MessageDispatcher _dispatcher = new();
    private readonly EngineContext _context = new();
    private readonly ActionGraphBuilder _builder = new("Test");
    /// <summary>
    /// Holds the names in the order they were called, so comparing the whole list checks order,
    /// repeats and absence at once.
    /// </summary>
    private readonly List<string> _outputs = [];
    /// <summary>
    /// Null until the first Start; tests that cancel a run need it to be set.
    /// </summary>
    private ActionGraph? _graph;

    public ActionGraphTests()
    {
        _context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        _context.RegisterContext(null);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The exit comes after 1 second and ends the task, although the second entry's flow still
    /// waits. At 2.1 seconds that flow speaks, while the 2 second wait beside the exit has been
    /// dropped.
    /// </summary>
    [Fact]
    public void An_exit_point_ends_the_run_and_its_own_flow_but_no_other()
    {
        EntryPointActionNode first = _builder.Entry();
        first.Then(Say("a")).Then(Wait(2)).Then(Say("cut off"));
        first.Then(Say("b")).Then(Wait(1)).Then(new ExitPointActionNode()).Then(Say("after the exit"));
        _builder.Entry().Then(Say("c")).Then(Wait(2)).Then(Say("other flow"));

        Task run = Start();
        _stage.Run(1.1);
        Assert.True(run.IsCompletedSuccessfully);
        _stage.Run(1);

        Assert.Equal(["a", "b", "c", "other flow"], _outputs);
    }

    [Fact]
    public void A_join_goes_on_once_after_its_last_branch()
    {
        EntryPointActionNode entry = _builder.Entry();
        var join = new WhenAllNodesFinishedActionNode();
        // The branches arrive after 1 and 2 seconds. Silence at 1.5 shows that the first does not
        // release the join, and the single output at 2.5 that the second releases it once.
        entry.Then(Wait(1)).Then(join);
        entry.Then(Wait(2)).Then(join).On(WhenAllNodesFinishedActionNode.OnCompleted, Say("joined"));

        Start();
        _stage.Run(1.5);
        Assert.Empty(_outputs);
        _stage.Run(1);
        Assert.Equal(["joined"], _outputs);
    }

    /// <summary>
    /// The delays of 1 and 2 seconds add up to 3 in sequence, but take only the longer 2 in
    /// parallel.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 2)]
    public void A_loop_ends_despite_surplus_exits_and_a_cancelled_run_before(bool isParallel, double seconds)
    {
        var delays = new ListFloatVariableActionNode { Variable = [1, 2] };
        var loop = _builder.Entry().Then(new ForeachActionNode { Parallel = isParallel });
        loop.Reading(ForeachActionNode.Collection, delays).Then(Say("done"));
        // The delay of 0 is only a placeholder; the line below makes the node read the current
        // element instead.
        DelayActionNode body = loop.On(ForeachActionNode.Loop, Wait(0));
        body.Reading(nameof(DelayActionNode.DelayTime), loop, ForeachActionNode.Element);
        // Two exits per pass: if each were counted as a finished pass, the loop would end before
        // its last element.
        body.Then(new ExitPointActionNode());
        body.Then(new ExitPointActionNode());
        Start();
        _stage.Run(0.5);
        // Cancels in the middle of the first pass. The next Start reuses the same graph, so
        // progress left over from this run would shift the time of the second.
        _graph!.Cancel();

        Start();
        _stage.Run(seconds - 0.1);
        Assert.Empty(_outputs);
        _stage.Run(0.3);
        Assert.Equal(["done"], _outputs);
    }

    [Fact]
    public void A_sub_graph_takes_values_in_and_calls_outputs_while_it_runs()
    {
        var inner = new ActionGraphBuilder("Inner");
        // Bound by name to the input added to the sub graph node below. The outer value is the
        // string 1.5, so it also has to be converted to a float.
        var seconds = new FloatVariableActionNode { VariableName = "seconds" };
        inner.Entry().Then(Say("begun")).Then(Wait(0).Reading(nameof(DelayActionNode.DelayTime), seconds))
            .Then(new ExitPointActionNode());
        var sub = _builder.Entry().Then(new SubGraphActionNode { Graph = inner.Build() }.WithInput("seconds"));
        sub.WithOutput("begun").Reading("seconds", new StringVariableActionNode { Variable = "1.5" }).Then(Say("ended"));
        // The inner output arrives as a port of the sub graph node, and "heard" is recorded while
        // the inner delay still runs. "ended" has to wait for the inner exit at 1.5 seconds.
        sub.On("begun", Say("heard"));

        Start();
        _stage.Run(1.4);
        Assert.Equal(["heard"], _outputs);
        _stage.Run(0.2);
        Assert.Equal(["heard", "ended"], _outputs);
    }

    [Fact]
    public void A_listener_that_arms_itself_hears_each_message_once_until_it_is_cancelled()
    {
        var listener = _builder.Entry().Then(new EpisodeTaskCompletedEventListenerActionNode { TaskUid = "a" });
        // The output leads back into the listener, which arms it again while the message is still
        // being dispatched. It must not hear that same message a second time.
        listener.On(EpisodeTaskCompletedEventListenerActionNode.OnCompleted, Say("heard")).Then(listener);
        Start();

        // The stage is never stepped here, so hearing and arming again both have to happen within
        // TriggerEvent. The uid "b" does not match and is skipped.
        foreach (string uid in new[] { "a", "b", "a" })
            _dispatcher.TriggerEvent(new EpisodeTaskCompletedEvent { TaskUid = uid });
        _graph!.Cancel();

        Assert.Equal(["heard", "heard"], _outputs);
        Assert.Equal(0, _dispatcher.ListenerCount);
    }

    /// <summary>
    /// The clip lasts 1 second with its mark at 0.5. A mark name that the clip lacks must not block
    /// the flow, which then goes on at the clip's end.
    /// </summary>
    [Theory]
    [InlineData("step", 0.5)]
    [InlineData("never", 1)]
    public void A_wait_for_a_mark_ends_there_or_with_the_clip_which_never_starts_looping(string mark, double seconds)
    {
        SkeletonView figure = AddFigure(new Clip("walk", 1, Marks: [new ClipMark(0.5f, "step")]));
        _builder.Entry()
            .Then(new SkeletonEventListenerActionNode { AnimationName = "walk", EventName = mark, Track = 1 })
            .Reading(PlaySkeletonAnimationActionNode.Skeleton, new UiSkeletonVariableActionNode { Variable = new(null, figure) })
            .Then(Say("on"))
            .Then(new ExitPointActionNode());

        Start();
        _stage.Run(seconds - 0.1);
        Assert.Empty(_outputs);
        _stage.Run(0.2);
        Assert.Equal(["on"], _outputs);
        // A new run puts the clip back on track 1, where its loop flag can be read whether or not
        // the first one has ended.
        Start();
        Assert.False(figure.PlayingOn(1)!.Loops);
    }

    [Fact]
    public void A_figure_varies_its_idle_and_returns_to_it()
    {
        SkeletonView figure = AddFigure(new Clip("idle", 1), new Clip("secondary idle/wave", 1));
        figure.Play("idle", loops: true);
        figure.SceneObject.Add<SkeletalIdleVariationComponent>();

        // The variation is found by the clip's name alone, as nothing here hands it to the
        // component. The second wait also requires the idle to loop again, not just to play once.
        Assert.True(_stage.StepUntil(() => figure.Playing!.Name == "secondary idle/wave"));
        Assert.True(_stage.StepUntil(() => figure.Playing is { Name: "idle", Loops: true }));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_standard_graph_ends_its_intro_once_also_when_the_entrance_fails(bool fails)
    {
        ContextedUiBehaviour.SetupRootContext(_context);
        _dispatcher.AddListener<EpisodeIntroCompleteEvent>(OnIntroComplete);
        SceneObject guides = AddFigure().SceneObject;
        StandardSceneGraph.AddTo(_stage.Canvas, [], guides);
        // The marker is on the guides once the graph has been added. Destroying it before the
        // intro event makes the entrance fail; the error is logged, but the completion message
        // must still come, and only once.
        if (fails)
            guides.Get<SceneIntroMarker>()!.DestroyNow();

        _dispatcher.TriggerEvent(new EpisodeIntroEvent());
        _stage.Run(10);

        Assert.Equal(["intro complete"], _outputs);
        Assert.Equal(fails, _stage.Errors.Count > 0);
    }

    /// <summary>
    /// As a node of the outer graph it reports its name through OnCallOutput, which Start connects
    /// to the output list.
    /// </summary>
    private static OutputPortNode Say(string output) => new() { OutputName = output };

    private static DelayActionNode Wait(float seconds) => new() { DelayTime = seconds };

    private void OnIntroComplete(EpisodeIntroCompleteEvent message) => _outputs.Add("intro complete");

    /// <summary>
    /// The rig is assigned in the callback of Add, with just the clips given; without arguments the
    /// figure has none.
    /// </summary>
    private SkeletonView AddFigure(params Clip[] clips) => new SceneObject("Figure", _stage.Canvas.Transform)
        .Add<SkeletonView>(figure => figure.Rig = new Rig("Figure", Vector2.One, [], [], clips));

    /// <summary>
    /// Begins a run and returns the task that completes when the run ends.
    /// </summary>
    private Task Start()
    {
        if (_graph is null)
        {
            // Cloned and subscribed to only once. Subscribing at each start would record every
            // output twice from the second run on.
            _graph = _builder.Build().Clone();
            _graph.OnCallOutput += _outputs.Add;
        }

        return _graph.Execute(_context, resolver: null);
    }
}
