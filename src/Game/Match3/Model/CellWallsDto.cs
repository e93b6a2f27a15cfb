/*
 * Carries one direction value in a public, mutable field, without validation.
 */
namespace Tilewind.Match3.Model;

public sealed class CellWallsDto
{
    public CardinalDirections directions;
}
