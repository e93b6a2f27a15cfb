/*
 * Holds a mutable pair of whole-number coordinates, compared by value.
 */
namespace Tilewind.DevTools.LevelTools.Records;

public record struct CoordsDto(int X, int Y);
