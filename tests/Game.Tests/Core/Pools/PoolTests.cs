/*
 * Covers four pools of plain objects: one with a limit, one for streams by size, one with a reset
 * action and one shared by a whole class. Piece counts its resets and Result its constructions,
 * which shows whether an object was reused, reset or newly made.
 */
using Engine.Testing;
using Tilewind.Core.Pools;

namespace Tilewind.Tests.Core.Pools;

public class PoolTests
{
    [Fact]
    public void Pool_keeps_no_more_than_its_limit_but_resets_all()
    {
        Pool<Piece> pool = new(initialCapacity: 1, max: 2);
        Piece[] pieces = [pool.Obtain(), pool.Obtain(), pool.Obtain()];
        foreach (Piece piece in pieces)
            pool.Free(piece);

        // The third piece finds the pool full and isn't kept, but it is reset like the others. The
        // next Obtain gives the last one kept, pieces[1].
        Assert.Equal((2, 2), (pool.Count, pool.Peak));
        Assert.All(pieces, piece => Assert.Equal(1, piece.ResetCount));
        Assert.Same(pieces[1], pool.Obtain<Piece>());
        Assert.Throws<ArgumentNullException>(() => pool.Free(null!));
    }

    [Fact]
    public void Streams_are_chosen_by_size()
    {
        MemoryStreamPool pool = new(initialCapacity: 1, defaultSize: 100);
        pool.Prewarm();
        // Manager is set by hand because this stream wasn't obtained from the pool, and Free has
        // to know where to return it.
        MemoryStreamPoolAble large = new(1000) { Manager = pool };
        large.Free();

        // The pool holds streams of 100 and 1000; for 50 the smaller one is enough.
        MemoryStreamPoolAble small = pool.ObtainOfSize(50);
        Assert.Equal(100, small.MemoryStream.Capacity);
        small.MemoryStream.Write([1, 2, 3]);
        small.Free();
        // Freeing rewinds the stream but leaves its length, so old bytes are still in it.
        Assert.Equal((0, 3), (small.MemoryStream.Position, small.MemoryStream.Length));

        // Nothing holds 5000, so the largest stream is taken and grown. An exact fit, as with 100
        // below, is good enough.
        Assert.Same(large, pool.ObtainOfSize(5000));
        Assert.Equal(5000, large.MemoryStream.Length);
        Assert.Same(small, pool.ObtainOfSize(100));
        Assert.Equal(0, pool.Count);
    }

    [Fact]
    public void Simple_pool_resets_what_is_new_or_comes_back()
    {
        SimplePool<Piece> pool = new();
        pool.SetupResetAction(piece => piece.Reset());
        Piece first = pool.Spawn();
        pool.Release(first);

        Assert.Same(first, pool.Spawn());
        // One reset when it was made and one on release; spawning it again adds none.
        Assert.Equal(2, first.ResetCount);

        pool.Release(first);
        pool.Reset();
        // The release makes 3 and Reset makes 4. Reset also forgets the objects and the action, so
        // the next spawn is a new piece that nobody has reset.
        Assert.Equal(4, first.ResetCount);
        Assert.Equal(0, pool.Spawn().ResetCount);
    }

    [Fact]
    public void Class_pool_starts_filled()
    {
        using TestStage stage = new();
        List<Result> results = [Result.Spawn()];
        // Read after the first spawn, which fills the pool. The 31 objects then need only one more
        // construction, so 30 were made at the start.
        int madeAtStart = Result.Made;
        for (int i = 0; i < 30; i++)
            results.Add(Result.Spawn());

        Assert.Equal(31, results.Distinct().Count());
        Assert.Equal(madeAtStart + 1, Result.Made);

        results[4].Release();
        Assert.Same(results[4], Result.Spawn());
    }

    private sealed class Piece : Pool<Piece>.IPoolable
    {
        public int ResetCount { get; private set; }

        public void Reset() => ResetCount++;
    }

    private sealed class Result : PoolableObject<Result>
    {
        public Result() => Made++;

        public static int Made { get; private set; }

        public void Release() => StaticPool.Push(this);
    }
}
