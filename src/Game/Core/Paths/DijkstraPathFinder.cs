namespace Tilewind.Core.Paths;

/// <summary>Finds the cheapest way; a way that needs a forbidden step counts as none.</summary>
public sealed class DijkstraPathFinder<T> : PathFinderBase<T>
    where T : class, IVertex
{
    /// <summary>The distance of a vertex that no way has reached yet.</summary>
    private const long UNDEFINED = long.MaxValue;

    /// <summary>The cost of a forbidden step.</summary>
    private const long OBSTACLE = long.MaxValue / 2;

    private readonly HashSet<T> _h = [];
    private readonly Dictionary<T, long> _d = [];
    private readonly Dictionary<T, PathVertex<T>?> _p = [];
    private readonly RelaxList<Item, T> _q = new();

    public DijkstraPathFinder(IReadOnlyList<int> priorities, IMovementCostCalculator<T> movementCostCalculator)
        : base(priorities, movementCostCalculator)
    {
    }

    /// <summary>Allows no rise, and drops only to a forced search.</summary>
    public DijkstraPathFinder(IMovementCostCalculator<T> movementCostCalculator)
        : this([0, 0], movementCostCalculator)
    {
    }

    protected override Path<T> FindOriginalPath(
        T origin,
        T? destination,
        bool forced,
        Func<T, T, PassibilityType> checkPassibiliy,
        Func<T, bool> isTarget)
    {
        Initialize(origin);
        Find();
        return BuildPath();
    }

    private void Initialize(T origin)
    {
        _h.Clear();
        _d.Clear();
        _p.Clear();
        _q.Clear();

        _d[origin] = 0;
        _p[origin] = null;
        _q.Push(new Item(origin, 0));
    }

    private void Find()
    {
        for (int i = 0; i < Graph!.Size; i++)
        {
            if (_q.Pop() is not { Value: T vertex })
                return;

            _h.Add(vertex);
            foreach (T neighbor in vertex.Neighbors.Cast<T>())
            {
                if (!_h.Contains(neighbor))
                    Reach(vertex, neighbor);
            }
        }
    }

    private void Reach(T vertex, T neighbor)
    {
        if (_d.TryAdd(neighbor, UNDEFINED))
            _q.Push(new Item(neighbor, UNDEFINED));

        // A way over several forbidden steps would overflow.
        long cost = GetCost(vertex, neighbor);
        long distance = cost > UNDEFINED - _d[vertex] ? UNDEFINED : _d[vertex] + cost;
        if (distance >= _d[neighbor])
            return;

        _d[neighbor] = distance;
        _p[neighbor] = new PathVertex<T>(vertex, cost);
        _q.Relax(neighbor, distance);
    }

    private long GetCost(T from, T to) => CanStep(from, to) ? MovementCostCalculator.Calculate(from, to) : OBSTACLE;

    private Path<T> BuildPath()
    {
        T? destination = Destination ?? PathFindingHelper.GetRandom(_q.FindAll(item => IsTarget(item.Value)))?.Value;
        return destination is null ? new Path<T>() : BuildPathToDestination(destination);
    }

    private Path<T> BuildPathToDestination(T destination)
    {
        List<PathVertex<T>> path = [];

        for (PathVertex<T>? step = new(destination, 0); step is not null; step = _p[step.Value])
        {
            if (step.Cost >= OBSTACLE || !_p.ContainsKey(step.Value))
                return new Path<T>();

            path.Add(step);
        }

        path.Reverse();
        return new Path<T>(path);
    }

    private sealed class Item(T value, long cost) : IRelaxable<T>
    {
        public T Value { get; } = value;

        public long Cost { get; set; } = cost;
    }
}
