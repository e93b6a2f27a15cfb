using Tilewind.App.Logging;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Effects;

/// <summary>What all animators of flights do at a start.</summary>
internal static class FlightCalls
{
    /// <summary>Somebody waits for the arrival, so a failing listener doesn't end the flight.</summary>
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

    /// <summary>Tells that one starts to move, or plays its sound when nobody listens.</summary>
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
