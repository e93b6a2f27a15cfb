namespace Tilewind.Core.Paths;

public interface IVertex
{
    /// <summary>The height or level, which limits the steps between neighbours.</summary>
    int Priority { get; }

    IEnumerable<IVertex> Neighbors { get; }

    bool IsNeighbor(IVertex neighbor);
}
