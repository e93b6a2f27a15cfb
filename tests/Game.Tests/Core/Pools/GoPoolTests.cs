/*
 * Follows pooled scene objects from creation through spawning and release to clean-up, for the
 * plain pool, the pool that fills itself over several frames, and the item that switches
 * components. Template builds the object to copy, and the Visitor on it writes down each pool
 * callback, so a test can compare the whole order of calls as one text. Errors are read from the
 * stage's log.
 */
using Engine.Scene;
using Engine.Testing;
using Tilewind.Core.Pools;

namespace Tilewind.Tests.Core.Pools;

public class GoPoolTests
{
    [Fact]
    public void Copies_are_used_again()
    {
        using TestStage stage = new();
        GoPool pool = new(Template(), parent: null, quantity: 2);
        Assert.Equal(2, pool.PoolCount);

        SceneObject first = pool.Spawn()!;
        Visitor visitor = first.Get<Visitor>()!;
        Assert.True(first.ActiveSelf);
        Assert.Same(visitor, visitor.SceneObject.Get<Visitor>());

        // A pool ignores an object that isn't its own, so the copy stays active.
        new GoPool(Template(), parent: null, quantity: 0).Release(first);
        Assert.True(first.ActiveSelf);
        first.Release();
        // The second release must do nothing; otherwise the count would be 3 and the story would
        // hold "released" twice.
        first.Release();
        Assert.Equal((2, false), (pool.PoolCount, first.ActiveSelf));
        Assert.Same(first, pool.Spawn());
        Assert.Equal("made spawned released spawned", visitor.Story);

        // One copy is idle and one is out. Prewarm fills the idle ones up to 3 instead of adding
        // 3, and calling back the one outside makes 4.
        pool.Prewarm(3);
        pool.ForceReleaseAll();
        Assert.Equal(4, pool.PoolCount);
        // Clean-up destroys the copies, but the pool can still make new ones.
        pool.Cleanup();
        stage.Step();
        Assert.True(first.Destroyed);
        Assert.NotNull(pool.Spawn());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void What_is_missing_is_logged()
    {
        using TestStage stage = new();
        GoPool pool = new(Template(), parent: null, quantity: 0);
        // A copy lacks the asked component, then a template name can't be found. Both give null
        // and an error rather than an exception.
        Assert.Null(pool.Spawn<IDisposable>());
        Assert.Null(new GoPool("Later", parent: null, quantity: 1).Spawn());

        SceneObject stranger = new("Stranger");
        // An object without a pool is destroyed on release, and that is logged too.
        stranger.Release();
        stage.Step();

        Assert.True(stranger.Destroyed);
        Assert.Equal(3, stage.Errors.Count);
        Assert.Contains("'Bee' doesn't have target component: IDisposable", stage.Errors[0], StringComparison.Ordinal);
    }

    [Fact]
    public void Copies_are_made_one_a_frame()
    {
        using TestStage stage = new();
        using CancellationTokenSource end = new();
        GoAsyncPool pool = new(Template(), parent: null, quantity: 3, onCreate: null, end);
        stage.Step(2);
        Assert.Equal(2, pool.PoolCount);

        // Cancelling before the third frame keeps the pool at two copies.
        end.Cancel();
        stage.Step(3);
        Assert.Equal(2, pool.PoolCount);
        // With a copy ready, the task is complete at once, without a frame in between.
        Assert.True(pool.SpawnAsync<Visitor>(default).IsCompletedSuccessfully);
    }

    [Fact]
    public void Only_the_listed_components_are_switched()
    {
        using TestStage stage = new();
        SceneObject item = new("Effect");
        Visitor part = item.Add<Visitor>();
        Visitor lost = item.Add<Visitor>();
        // The flag is set while the component is being added, and the list ends up with registered
        // parts only.
        ActivePoolItem poolItem = item.Add<ActivePoolItem>(added => added._initialized = true);
        poolItem.RegisterComponent(part);
        poolItem.RegisterComponent(lost);
        // A registered component may be destroyed before the item is used; it has to drop out of
        // the list without breaking the calls below.
        lost.DestroyNow();

        poolItem.OnInstantiate();
        // Instantiating switches off the listed part, not the object; spawning switches the part
        // on again.
        Assert.Equal((true, false), (item.ActiveSelf, part.Enabled));
        poolItem.OnSpawn();
        Assert.True(part.Enabled);
        Assert.Equal([part], poolItem._components);
    }

    private static SceneObject Template()
    {
        SceneObject template = new("Bee");
        template.Add<Visitor>();
        return template;
    }

    private sealed class Visitor : Component, IPoolItem
    {
        public string Story { get; private set; } = "";

        /// <summary>
        /// Sets the text instead of adding to it, so a second instantiation would wipe the story
        /// and fail the comparison.
        /// </summary>
        public void OnInstantiate() => Story = "made";

        public void OnSpawn() => Story += " spawned";

        public void OnRelease() => Story += " released";
    }
}
