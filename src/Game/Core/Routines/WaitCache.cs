namespace Tilewind.Core.Routines;

/// <summary>Waits that all routines share, so that waiting again and again makes no new objects.</summary>
public static class WaitCache
{
    public static readonly Wait EndOfFrame = Wait.EndOfFrame;

    private static readonly ProcessValue<Dictionary<float, WaitSeconds>> s_cache =
        ProcessValue<Dictionary<float, WaitSeconds>>.MadeBy(static () => []);

    /// <summary>A wait in game time.</summary>
    public static WaitSeconds Seconds(float f)
    {
        if (!s_cache.Value.TryGetValue(f, out WaitSeconds? wait))
        {
            wait = Wait.Seconds(f);
            s_cache.Value.Add(f, wait);
        }

        return wait;
    }
}
