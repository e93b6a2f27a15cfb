using System.Collections;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Bus;

namespace Tilewind.Core.Routines;

/// <summary>Schedules delayed and repeating calls in game time.</summary>
public static class Rx
{
    /// <summary>Calls the action with 0 after that many seconds, unless the tween is stopped before.</summary>
    public static Tween Invoke(float dueTime, Action<long>? action) => Tweens.Delay(dueTime, () =>
    {
        try
        {
            action?.Invoke(0);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Rx Exception {failure.Message} StackTrace: {failure.StackTrace}");
        }
    });

    /// <summary>Calls the action at the end of every period; with -1 loops until the tween is stopped.</summary>
    public static Tween InvokeSeries(float periodTime, int loops, Action? action) =>
        Tweens.Delay(periodTime, null).Repeat(loops).WhenLooped(action);

    /// <summary>Calls the action with 0, 1, 2 and so on: first after the due time, then every period, until disposed.</summary>
    public static IDisposable InvokeRepeating(float dueTime, float timePeriod, Action<long>? action)
    {
        long index = 0;
        void Fire() => action?.Invoke(index++);

        Tween timer = Tweens.Delay(timePeriod, null).After(dueTime).Repeat(-1).WhenStarted(Fire).WhenLooped(Fire);
        return new DisposableAction(timer.Stop);
    }

    /// <summary>Calls the action in the next frame, unless disposed before.</summary>
    public static IDisposable InvokeNextFrame(Action? action)
    {
        Action? pending = action;
        GameLoop.Current.Post(() => pending?.Invoke());
        return new DisposableAction(() => pending = null);
    }

    /// <summary>A routine that calls the action when the condition holds, never in its first frame.</summary>
    public static IEnumerator WaitUntil(Func<bool> predicate, Action action)
    {
        do
            yield return null;
        while (!predicate());

        action();
    }
}
