namespace Tilewind.Core.Paths;

/// <summary>
/// A path through a graph, walked step by step. It is not useful when none was found or when it has been walked.
/// </summary>
public sealed class Path<T>
    where T : class
{
    private readonly List<PathVertex<T>> _vertices;
    private int _counter;

    public Path()
        : this([])
    {
    }

    public Path(List<PathVertex<T>>? vertices)
    {
        _vertices = vertices ?? [];
        Useful = _vertices.Count > 0;
        TotalCost = _vertices.Sum(vertex => vertex.Cost);
    }

    public Path(List<T> vertices, int cost)
        : this(vertices.ConvertAll(vertex => new PathVertex<T>(vertex, cost)))
    {
    }

    public bool Useful { get; private set; }

    public long TotalCost { get; }

    /// <summary>The number of steps.</summary>
    public int Count => _vertices.Count - 1;

    public IEnumerable<T> Vertices => _vertices.Select(vertex => vertex.Value);

    public T? Current => Useful ? _vertices[_counter].Value : null;

    /// <summary>The cost of the step that led here.</summary>
    public long CurrentCost => Useful && _counter > 0 ? _vertices[_counter - 1].Cost : int.MaxValue;

    public bool Next()
    {
        if (!Useful)
            return false;

        _counter++;
        Useful = _counter < _vertices.Count;
        return Useful;
    }

    public void Break()
    {
        Useful = false;
        _vertices.Clear();
    }
}
