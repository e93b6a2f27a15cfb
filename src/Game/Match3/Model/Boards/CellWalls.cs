namespace Tilewind.Match3.Model.Boards;

/// <summary>The sides of a cell that carry a wall.</summary>
public sealed class CellWalls(CardinalDirections directions = CardinalDirections.None)
{
    public CardinalDirections Directions { get; set; } = directions;

    public CellWalls Clone() => new(Directions);

    public CellWallsDto ToDto() => new() { directions = Directions };

    public void FromDto(CellWallsDto dto) => Directions = dto.directions;
}
