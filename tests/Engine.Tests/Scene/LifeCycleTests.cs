/*
 * Pins down the order in which components get their hooks while objects are switched, moved,
 * destroyed or carried over a change of scene. Witness writes a word into a shared list for each
 * hook it receives, and Expect compares that list with a line of words and then empties it, so
 * each Expect covers only what happened since the one before. Hooks of a frame come from
 * stage.Step, whereas waking and switching act at once.
 */
namespace Engine.Tests.Scene;

public class LifeCycleTests
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Hooks_run_in_one_order_from_waking_to_destruction()
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing", stage.Canvas.Transform);
        thing.SetActive(false);
        // The callback given to Add runs before OnCreated. Otherwise "created" would land in the
        // witness's own default list and not in _calls.
        thing.Add<Witness>(witness => witness.Calls = _calls);
        thing.Add<Witness>(witness => witness.Calls = _calls);
        Expect("");

        thing.SetActive(true);
        // Both components are created before either is enabled, so a component can rely on its
        // neighbours having been created by the time it is enabled.
        Expect("created created enabled enabled");

        stage.Step();
        Expect("started started frame frame late late");

        // Destroy only marks the object: it stays alive and in its parent's list until the next
        // step, still gets that step's frame hooks, and then each component is disabled and
        // destroyed in turn.
        thing.Destroy();
        Assert.True(thing.IsAlive());
        Assert.Single(stage.Canvas.Transform.Children);

        stage.Step();
        Expect("frame frame late late disabled destroyed disabled destroyed");
        Assert.False(thing.IsAlive());
        Assert.Empty(stage.Canvas.Transform.Children);
    }

    [Fact]
    public void An_object_that_never_woke_gets_no_hook()
    {
        using var stage = new TestStage();
        var sleeper = new SceneObject("sleeper", stage.Canvas.Transform);
        sleeper.SetActive(false);
        sleeper.Add<Witness>(witness => witness.Calls = _calls);

        sleeper.DestroyNow();

        Expect("");
    }

    [Fact]
    public void Switching_or_moving_a_parent_switches_what_is_below()
    {
        using var stage = new TestStage();
        var parent = new SceneObject("parent", stage.Canvas.Transform);
        var child = new SceneObject("child", parent.Transform);
        child.Add<Witness>(witness => witness.Calls = _calls);
        Expect("created enabled");

        // The child's own switch is not touched here. Its hooks follow from the whole line of
        // parents, so moving it below an active parent enables it and moving it back disables it.
        parent.SetActive(false);
        Expect("disabled");

        child.Transform.SetParent(stage.Canvas.Transform);
        Expect("enabled");

        child.Transform.SetParent(parent.Transform);
        Expect("disabled");
    }

    [Fact]
    public void Hiding_itself_when_created_gives_neither_enabled_nor_disabled()
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing", stage.Canvas.Transform);

        thing.Add<Witness>(witness =>
        {
            witness.Calls = _calls;
            // This runs inside OnCreated, before the object would be enabled. As "enabled" was not
            // called, "disabled" must not be called either.
            witness.Created = () => thing.SetActive(false);
        });

        Expect("created");
    }

    [Fact]
    public void A_failing_hook_is_logged_and_the_frame_goes_on()
    {
        using var stage = new TestStage();
        // The failing component is added first, so its exception comes before the witness has had
        // its turn in the same frame.
        stage.Canvas.Add<Failing>();
        stage.Canvas.Add<Witness>(witness => witness.Calls = _calls);

        stage.Step();

        Expect("created enabled started frame late");
        Assert.Contains("no good", Assert.Single(stage.Errors));
    }

    [Fact]
    public void A_change_of_scene_keeps_only_marked_objects()
    {
        using var stage = new TestStage();
        var stays = new SceneObject("stays") { KeepAcrossScenes = true };
        var goes = new SceneObject("goes");
        string seen = "";
        stage.Loop.SceneUnloaded += () => seen = $"{stays.IsAlive()} {goes.IsAlive()}";
        // The token is taken before the change, because afterwards the loop may hand out the new
        // scene's token.
        CancellationToken oldScene = stage.Loop.SceneToken;

        stage.Loop.LoadScene(() => new SceneObject("new"));
        stage.Step();

        // When SceneUnloaded is raised the unmarked object is already gone and the marked one
        // still lives, so listeners cannot count on objects of the old scene.
        Assert.Equal("True False", seen);
        Assert.True(oldScene.IsCancellationRequested);
        Assert.Equal(["stays", "new"], stage.Loop.Roots.Select(root => root.Name));
    }

    private void Expect(string calls)
    {
        Assert.Equal(calls, string.Join(' ', _calls));
        _calls.Clear();
    }

    private sealed class Witness : Component
    {
        public List<string> Calls { get; set; } = [];

        public Action? Created { get; set; }

        protected override void OnCreated()
        {
            Calls.Add("created");
            Created?.Invoke();
        }

        protected override void OnEnabled() => Calls.Add("enabled");

        protected override void OnStarted() => Calls.Add("started");

        protected override void OnFrame() => Calls.Add("frame");

        protected override void OnLateFrame() => Calls.Add("late");

        protected override void OnDisabled() => Calls.Add("disabled");

        protected override void OnDestroyed() => Calls.Add("destroyed");
    }

    private sealed class Failing : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("no good");
    }
}
