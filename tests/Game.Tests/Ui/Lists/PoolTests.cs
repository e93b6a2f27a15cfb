/*
 * Checks the two pools that hand out copies of a row template: the shared one, which finds its
 * copies by template, and a named one, which grows by a chosen rule. The tests take and return
 * objects and then compare identity, parent and the number of copies made.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.NamedPools;

namespace Tilewind.Tests.Ui.Lists;

public sealed class PoolTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly SceneObject _template = new UiBuilder().Root("Row");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_shared_pool_reuses_living_instances_and_tells_a_handler_once()
    {
        SimpleGOPool pool = SimpleGOPool.Instance;
        SceneObject destroyed = pool.GetObjectFromPool(_template);
        SceneObject kept = pool.GetObjectFromPool(_template);
        int releases = 0;
        kept.Get<PooledItem>()!.onReleasedEvent += () => releases++;
        pool.ReturnObjectToPool(destroyed);
        pool.ReturnObjectToPool(kept);
        // Destroyed while it lies in the pool. The next request has to skip it and hand out the
        // living instance.
        destroyed.DestroyNow();

        Assert.Same(kept, pool.GetObjectFromPool(_template));
        pool.ReturnObjectToPool(kept);
        // The object was returned twice but the handler ran once, so a release also drops its
        // handlers. A user of a reused object has to subscribe again.
        Assert.Equal((1, "[Pool]Row"), (releases, kept.Transform.Parent!.Name));
    }

    /// <summary>
    /// Both results fit a single growth from four copies, one more than initialCount: the fourth
    /// request finds one copy left and adds 1 to make 5, or doubles to 8.
    /// </summary>
    [Theory]
    [InlineData(PoolInflationType.INCREMENT, 5)]
    [InlineData(PoolInflationType.DOUBLE, 8)]
    public void A_named_pool_grows_before_it_hands_out_its_last_copy(PoolInflationType inflation, int copies)
    {
        int made = 0;
        var pool = new Pool("Rows", _template, null, initialCount: 3, inflation, _ => made++);
        for (int i = 0; i < 4; i++)
            Assert.True(pool.NextAvailableObject(autoActive: true)!.ActiveSelf);

        Assert.Equal(copies, made);
    }
}
