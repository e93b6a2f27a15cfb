/*
 * Declares a sealed class that has no members of its own.
 */
namespace Tilewind.Match3.Model.Boards;

public sealed class CellSpawner;
