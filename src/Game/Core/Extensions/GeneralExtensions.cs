namespace Tilewind.Core.Extensions;

public static class GeneralExtensions
{
    /// <summary>Whether both are equal or both missing.</summary>
    public static bool SafeEquals<T>(this T? obj1, T? obj2) => EqualityComparer<T>.Default.Equals(obj1, obj2);
}
