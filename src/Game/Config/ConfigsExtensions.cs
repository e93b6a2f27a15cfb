namespace Tilewind.Config;

public static class ConfigsExtensions
{
    /// <summary>True for the empty row that a failed lookup returns, and for any other default value.</summary>
    public static bool IsNull<T>(this T instance) => EqualityComparer<T>.Default.Equals(instance, default);
}
