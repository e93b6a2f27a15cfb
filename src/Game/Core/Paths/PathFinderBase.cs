/*
 * Prepares a search and leaves the actual algorithm to the derived class. Both public searches go
 * through FindPath, which stores the destination, the forced flag and the two conditions in
 * properties, so that CanStep and the derived class can read them. A permitted step to a
 * neighbouring destination is answered at once, and otherwise FindOriginalPath is called. SetGraph
 * must come before the first search, and an instance serves one search at a time because these
 * properties are shared.
 */
namespace Tilewind.Core.Paths;

/// <summary>The base of path finders: the rules for a single step, and the shortcut to a direct neighbour.</summary>
public abstract class PathFinderBase<T> : IPathFinder<T>
    where T : class, IVertex
{
    protected PathFinderBase(IReadOnlyList<int> priorities, IMovementCostCalculator<T> movementCostCalculator)
    {
        // The list needs at least two entries, the limit for a rise and then the limit for a drop.
        MinPriority = priorities[0];
        MaxPriority = priorities[1];
        MovementCostCalculator = movementCostCalculator;
        CheckPassibility = DefaultCheckPassability;
        IsTarget = IsDefaultTarget;
    }

    protected IGraph? Graph { get; private set; }

    protected T? Destination { get; set; }

    protected Func<T, T, PassibilityType> CheckPassibility { get; private set; }

    protected Func<T, bool> IsTarget { get; private set; }

    /// <summary>The largest rise in one step.</summary>
    protected int MinPriority { get; }

    /// <summary>The largest drop in one step; a forced search knows no limit.</summary>
    protected int MaxPriority { get; }

    protected bool Forced { get; private set; }

    protected IMovementCostCalculator<T> MovementCostCalculator { get; }

    public void SetGraph(IGraph graph) => Graph = graph;

    public Path<T> FindPathToDestination(
        T origin,
        T destination,
        bool forced,
        Func<T, T, PassibilityType>? checkPassibiliy = null) =>
        FindPath(origin, destination, forced, checkPassibiliy, null);

    public Path<T> FindPathWithCondition(
        T origin,
        Func<T, bool>? isTarget,
        bool forced,
        Func<T, T, PassibilityType>? checkPassibiliy = null) =>
        FindPath(origin, null, forced, checkPassibiliy, isTarget);

    protected abstract Path<T> FindOriginalPath(
        T origin,
        T? destination,
        bool forced,
        Func<T, T, PassibilityType> checkPassibiliy,
        Func<T, bool> isTarget);

    protected bool CheckPriority(T vertex, T neighbor, bool forced)
    {
        // With limits of 1 for a rise and 2 for a drop, going from 3 to 4 is allowed, while going
        // from 3 to 0 is a drop of 3 and needs a forced search. Forcing does not lift the limit
        // for a rise.
        int rise = neighbor.Priority - vertex.Priority;
        return rise > 0 ? rise <= MinPriority : forced || -rise <= MaxPriority;
    }

    /// <summary>
    /// The heights are checked first, so the caller's check is not asked about a step they already
    /// rule out.
    /// </summary>
    protected bool CanStep(T from, T to) =>
        CheckPriority(from, to, Forced) && CheckPassibility(from, to) == PassibilityType.Ok;

    private static PassibilityType DefaultCheckPassability(T from, T to) => PassibilityType.Ok;

    /// <summary>
    /// Matches no vertex while Destination is null, so a search with neither destination nor
    /// condition finds nothing.
    /// </summary>
    private bool IsDefaultTarget(T vertex) => ReferenceEquals(vertex, Destination);

    private Path<T> FindPath(
        T origin,
        T? destination,
        bool forced,
        Func<T, T, PassibilityType>? checkPassibiliy,
        Func<T, bool>? isTarget)
    {
        if (Graph is null)
            throw new InvalidOperationException("Set the graph first!");

        // These must be set before CanStep is called below, because it reads Forced and
        // CheckPassibility.
        Destination = destination;
        Forced = forced;
        CheckPassibility = checkPassibiliy ?? DefaultCheckPassability;
        IsTarget = isTarget ?? IsDefaultTarget;

        if (destination is not null && origin.IsNeighbor(destination) && CanStep(origin, destination))
            return FindTrivialPath(origin, destination);

        return FindOriginalPath(origin, destination, forced, CheckPassibility, IsTarget);
    }

    private Path<T> FindTrivialPath(T origin, T destination) =>
        new([new(origin, MovementCostCalculator.Calculate(origin, destination)), new(destination, 0)]);
}
