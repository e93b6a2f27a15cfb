namespace Engine.Input;

/// <summary>The keys as this frame sees them.</summary>
public static class Keyboard
{
    public static bool IsHeld(Key key) => InputQueue.Current.Keys.IsHeld(key);

    /// <summary>True in the one frame in which the key went down.</summary>
    public static bool WentDown(Key key) => InputQueue.Current.Keys.WentDown(key);

    /// <summary>Returns whether the key went down, and consumes it so that later callers in this frame don't see it.</summary>
    public static bool Take(Key key) => InputQueue.Current.Keys.Take(key);
}
