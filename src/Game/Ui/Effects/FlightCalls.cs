using System.Collections;
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Effects;

/// <summary>Steps that all flight animators share.</summary>
internal static class FlightCalls
{
    /// <summary>Returns the scene's animator, creating it if there is none.</summary>
    public static T FindOrMake<T>(ProcessValue<T?> instance)
        where T : Component, new()
    {
        if (!instance.Value.IsAlive())
            instance.Value = new SceneObject(typeof(T).Name).Add<T>();

        return instance.Value!;
    }

    /// <summary>Flies one icon from start to arrival. The arrival is reported even when there is nothing to show.</summary>
    public static IEnumerator FlyOne(GoalIconFlySettings settings, Func<SceneObject, IEnumerator> fly)
    {
        if (settings.startDelay > 0)
            yield return Wait.Seconds(settings.startDelay);

        CallSafely(settings.onStartCallback);
        if (settings.factoryMethod?.Invoke() is not { } item)
        {
            settings.onTargetReachedCallback?.Invoke(0);
            yield break;
        }

        item.Transform.Position = new Vector3(settings.fromPos, item.Transform.Position.Z);
        item.SetActive(true);
        if (settings.rocketRelatedDelay > 0)
            yield return Wait.Seconds(settings.rocketRelatedDelay);

        yield return fly(item);

        // An icon that was destroyed in flight still counts as collected.
        settings.onTargetReachedCallback?.Invoke(0);
        if (item.IsAlive())
            settings.releaseMethod?.Invoke(item);
    }

    /// <summary>Runs a callback and logs its exception, so that the flight still reports its arrival.</summary>
    public static void CallSafely(Action? call)
    {
        try
        {
            call?.Invoke();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, failure.ToString());
        }
    }

    /// <summary>Reports that an icon starts to move, or plays its sound when there is no listener.</summary>
    public static void TellStart(DoFlySettings settings, Action<string>? playSound)
    {
        if (settings.onSingleStartCallback is not null)
            settings.onSingleStartCallback();
        else if (playSound is null || settings.startSoundUid is not { Length: > 0 } sound)
            return;
        else if (settings.startSoundDelay > 0)
            Rx.Invoke(settings.startSoundDelay, _ => playSound(sound));
        else
            playSound(sound);
    }
}
