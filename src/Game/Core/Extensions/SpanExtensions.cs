using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tilewind.Core.Extensions;

public static class SpanExtensions
{
    /// <summary>The largest number; the smallest possible one for an empty span.</summary>
    public static int Max(this ReadOnlySpan<int> source)
    {
        if (Unsafe.IsNullRef(ref MemoryMarshal.GetReference(source)))
            throw new ArgumentNullException(nameof(source));

        int max = int.MinValue;
        foreach (int number in source)
            max = Math.Max(max, number);

        return max;
    }
}
