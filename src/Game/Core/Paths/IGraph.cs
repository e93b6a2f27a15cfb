namespace Tilewind.Core.Paths;

public interface IGraph
{
    /// <summary>The number of vertices.</summary>
    int Size { get; }
}
