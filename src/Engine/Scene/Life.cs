using System.Diagnostics.CodeAnalysis;

namespace Engine.Scene;

/// <summary>Null checks that treat a destroyed object like null.</summary>
public static class Life
{
    /// <summary>False for null and for a destroyed engine object, whatever type the reference has.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) =>
        thing is not null && thing is not EngineObject { Destroyed: true };

    /// <summary>The object itself, or null when it is destroyed; makes <c>?.</c> and <c>??</c> honest.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class =>
        thing.IsAlive() ? thing : null;
}
