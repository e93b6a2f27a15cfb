using Engine.Loop;

namespace Engine.Templating;

/// <summary>Settings objects by name. All callers share one instance of each.</summary>
public static class DataAssets
{
    private static readonly ProcessValue<Dictionary<string, object>> s_made =
        ProcessValue<Dictionary<string, object>>.MadeBy(static () => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>Every name that <see cref="Get"/> knows.</summary>
    public static IReadOnlyList<string> Names => BuilderRegistry.DataNames();

    /// <summary>The settings object of this name; null when there is none or it is of another type.</summary>
    public static T? Get<T>(string name)
        where T : class
    {
        Dictionary<string, object> made = s_made.Value;
        if (!made.TryGetValue(name, out object? asset))
        {
            if (BuilderRegistry.Data(name) is not { } build)
                return null;

            made[name] = asset = build();
        }

        return asset as T;
    }
}
