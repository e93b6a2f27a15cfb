namespace Tilewind.Match3.Model.Snapshots;

/// <summary>The state of a board at one moment.</summary>
public sealed class GridDto
{
    public List<CellDto>? CellDtos;
    public int tilesSpawnedCount;
}
