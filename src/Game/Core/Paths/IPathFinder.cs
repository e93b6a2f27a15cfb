namespace Tilewind.Core.Paths;

public interface IPathFinder<T>
    where T : class, IVertex
{
    void SetGraph(IGraph graph);

    Path<T> FindPathToDestination(
        T origin,
        T destination,
        bool forced,
        Func<T, T, PassibilityType>? checkPassibiliy = null);

    /// <summary>Finds the path to the nearest vertex that satisfies the condition. Ties are decided at random.</summary>
    Path<T> FindPathWithCondition(
        T origin,
        Func<T, bool>? isTarget,
        bool forced,
        Func<T, T, PassibilityType>? checkPassibiliy = null);
}
