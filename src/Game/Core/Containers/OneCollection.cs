/*
 * Wraps a single value as an enumerable, so that code which takes a sequence can receive it
 * without a list being built.
 */
using System.Collections;

namespace Tilewind.Core.Containers;

/// <summary>A sequence of exactly one value.</summary>
public sealed class OneCollection<TValue>(TValue value) : IEnumerable<TValue>
{
    private readonly TValue _value = value;

    public IEnumerator<TValue> GetEnumerator()
    {
        yield return _value;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
