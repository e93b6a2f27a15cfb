/*
 * Carries two values in public fields that stay writable after construction.
 */
namespace Tilewind.Core.Containers;

/// <summary>Two values.</summary>
public sealed class Pair<T1, T2>(T1 first, T2 second)
{
    public T1 First = first;

    public T2 Second = second;
}
