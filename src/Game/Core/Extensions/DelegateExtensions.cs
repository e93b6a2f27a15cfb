/*
 * Skips a null callback, whatever its number of arguments; functions and predicates then yield the
 * default that the caller supplies.
 */
namespace Tilewind.Core.Extensions;

/// <summary>Calls callbacks that may be missing. Their failures reach the caller.</summary>
public static class DelegateExtensions
{
    public static readonly Action Empty = static () => { };

    public static void SafeInvoke(this Action? callback) => callback?.Invoke();

    public static void SafeInvoke<T>(this Action<T>? callback, T argument) => callback?.Invoke(argument);

    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? callback, T1 first, T2 second) =>
        callback?.Invoke(first, second);

    public static void SafeInvoke<T1, T2, T3>(this Action<T1, T2, T3>? callback, T1 first, T2 second, T3 third) =>
        callback?.Invoke(first, second, third);

    public static void SafeInvoke<T1, T2, T3, T4>(
        this Action<T1, T2, T3, T4>? callback,
        T1 first,
        T2 second,
        T3 third,
        T4 fourth) =>
        callback?.Invoke(first, second, third, fourth);

    /// <summary>
    /// The test is on the function, not its result, so a null that the function returns is passed
    /// on and not replaced by the default.
    /// </summary>
    public static T SafeInvoke<T>(this Func<T>? function, T @default) => function is null ? @default : function();

    /// <summary>
    /// The conditional call yields null only for a missing predicate; a predicate that answers
    /// false still gives false, even if the default is true.
    /// </summary>
    public static bool SafeInvoke<T>(this Predicate<T>? predicate, T argument, bool @default) =>
        predicate?.Invoke(argument) ?? @default;
}
