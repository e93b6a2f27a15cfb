namespace Engine.Input;

/// <summary>The keys as this frame sees them.</summary>
public static class Keyboard
{
    public static bool IsHeld(Key key) => InputQueue.Current.Keys.IsHeld(key);

    /// <summary>True in the one frame in which the key went down.</summary>
    public static bool WentDown(Key key) => InputQueue.Current.Keys.WentDown(key);
}
