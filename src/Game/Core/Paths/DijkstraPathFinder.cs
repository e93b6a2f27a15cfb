/*
 * Searches a graph from one origin with Dijkstra's algorithm, then follows the predecessors back
 * from the target to build the path. A search clears the fields, settles the cheapest open vertex
 * again and again, and lowers the distances of its neighbours. Forbidden steps are not skipped but
 * cost Obstacle, and a path that contains one is dropped at the end. The fields hold the state of
 * a single search, so searches on one instance must not overlap.
 */
namespace Tilewind.Core.Paths;

/// <summary>Finds the cheapest way; a way that needs a forbidden step counts as none.</summary>
public sealed class DijkstraPathFinder<T> : PathFinderBase<T>
    where T : class, IVertex
{
    /// <summary>The distance of a vertex that no way has reached yet.</summary>
    private const long Undefined = long.MaxValue;

    /// <summary>The cost of a forbidden step.</summary>
    private const long Obstacle = long.MaxValue / 2;

    private readonly HashSet<T> _settled = [];
    private readonly Dictionary<T, long> _distances = [];

    /// <summary>Maps each vertex to its predecessor on the cheapest path found so far.</summary>
    private readonly Dictionary<T, PathVertex<T>?> _steps = [];

    private readonly RelaxList<Item, T> _open = new();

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
        _settled.Clear();
        _distances.Clear();
        _steps.Clear();
        _open.Clear();

        _distances[origin] = 0;
        _steps[origin] = null;
        _open.Push(new Item(origin, 0));
    }

    private void Find()
    {
        for (int i = 0; i < Graph!.Size; i++)
        {
            if (_open.Pop() is not { Value: T vertex })
                return;

            _settled.Add(vertex);
            foreach (T neighbor in vertex.Neighbors.Cast<T>())
            {
                // A settled distance is final, which holds only while no step has a negative cost.
                if (!_settled.Contains(neighbor))
                    Reach(vertex, neighbor);
            }
        }
    }

    private void Reach(T vertex, T neighbor)
    {
        // Relax looks the vertex up in the open list, so it must be pushed first; TryAdd keeps it
        // from being pushed twice.
        if (_distances.TryAdd(neighbor, Undefined))
            _open.Push(new Item(neighbor, Undefined));

        // Saturate, because a path over several forbidden steps would overflow.
        long cost = GetCost(vertex, neighbor);
        long distance = cost > Undefined - _distances[vertex] ? Undefined : _distances[vertex] + cost;
        // A saturated distance equals Undefined and ends here, so it never gives a vertex a
        // predecessor.
        if (distance >= _distances[neighbor])
            return;

        _distances[neighbor] = distance;
        _steps[neighbor] = new PathVertex<T>(vertex, cost);
        _open.Relax(neighbor, distance);
    }

    private long GetCost(T from, T to) => CanStep(from, to) ? MovementCostCalculator.Calculate(from, to) : Obstacle;

    private Path<T> BuildPath()
    {
        // Settled vertices count as well, so an origin that meets the condition can itself be the
        // target at cost 0.
        T? destination = Destination ?? PathFindingHelper.GetRandom(_open.FindAll(item => IsTarget(item.Value)))?.Value;
        return destination is null ? new Path<T>() : BuildPathToDestination(destination);
    }

    private Path<T> BuildPathToDestination(T destination)
    {
        List<PathVertex<T>> path = [];

        // Steps of 3 from A to B and 4 from B to C are collected as C 0, B 4, A 3 and then
        // reversed; the null predecessor of the origin ends the loop.
        for (PathVertex<T>? step = new(destination, 0); step is not null; step = _steps[step.Value])
        {
            if (step.Cost >= Obstacle || !_steps.ContainsKey(step.Value))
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
