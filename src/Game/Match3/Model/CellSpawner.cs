/*
 * Declares a sealed type without members or behaviour of its own.
 */
namespace Tilewind.Match3.Model;

public sealed class CellSpawner;
