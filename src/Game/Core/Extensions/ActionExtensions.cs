using System.Collections;

namespace Tilewind.Core.Extensions;

/// <summary>Calls actions that may be missing. Their failures reach the caller.</summary>
public static class ActionExtensions
{
    public static void InvokeSafe(this Action? action) => action?.Invoke();

    public static void InvokeSafe<T>(this Action<T>? action, T value) => action?.Invoke(value);

    /// <summary>Runs the action after a time that a held game does not stretch, unless the invoker is gone by then.</summary>
    public static void InvokeSafe(this Action? action, Component invoker, float delaySeconds) =>
        invoker.StartRoutine(InvokeDelayed(action, delaySeconds));

    private static IEnumerator InvokeDelayed(Action? action, float delaySeconds)
    {
        // A wait of 0 seconds would end within this call, not in the next frame.
        if (delaySeconds <= 0)
            yield return null;
        else
            yield return Wait.RealSeconds(delaySeconds);

        action?.Invoke();
    }
}
