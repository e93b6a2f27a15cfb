using System.Globalization;

namespace Tilewind.Core.Extensions;

/// <summary>Members of enumerations, and whole numbers from any value that .NET can convert.</summary>
public static class EnumExtensions
{
    /// <summary>All members, in ascending order of their numbers without sign.</summary>
    public static IEnumerable<TEnum> GetValues<TEnum>()
        where TEnum : struct, Enum
    {
        foreach (TEnum member in Enum.GetValues<TEnum>())
            yield return member;
    }

    public static int ToInt<T>(this T state) => Convert.ToInt32(state, CultureInfo.InvariantCulture);

    public static long ToLong<T>(this T state) => Convert.ToInt64(state, CultureInfo.InvariantCulture);

    public static ulong ToULong<T>(this T state) => Convert.ToUInt64(state, CultureInfo.InvariantCulture);

    public static T Max<T>(T a, T b)
        where T : IComparable =>
        a.CompareTo(b) < 0 ? b : a;

    public static T Min<T>(T a, T b)
        where T : IComparable =>
        a.CompareTo(b) <= 0 ? a : b;
}
