/*
 * Turns the start and end of a level into a named event with a JSON payload; both public senders
 * go through one private method, which returns before it builds anything while the process-wide
 * flag is false, and the methods for setup, start, stop and custom events have empty bodies.
 */
using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>The front of the screen-recording service. No service is connected, so the screen is never recorded.</summary>
public static class RedordingManager
{
    public const string LevelStartedEventName = "level_started";
    public const string LevelEndedEventName = "level_ended";
    public const string SdkKey = "";
    public const bool Enabled = false;

    private static readonly ProcessValue<bool> s_initialized = new(Enabled);

    public static void Setup(string userId, string? profileId)
    {
    }

    public static void StartRecording(string userId, string? profileId)
    {
    }

    public static void StopRecording()
    {
    }

    public static void SendCustomEvent(RecordingEvent recordingEvent)
    {
    }

    public static void SendLevelStartedEvent(string levelId, IReadOnlyDictionary<string, object?>? properties) =>
        SendLevelEvent(LevelStartedEventName, levelId, properties);

    public static void SendLevelEndedEvent(string levelId, IReadOnlyDictionary<string, object?>? properties) =>
        SendLevelEvent(LevelEndedEventName, levelId, properties);

    private static void SendLevelEvent(string name, string levelId, IReadOnlyDictionary<string, object?>? properties)
    {
        // The flag starts as Enabled, which is false, and nothing in this class changes it, so the
        // serialization below is skipped.
        if (!s_initialized.Value)
            return;

        string json = properties is null ? "" : JsonSerializer.Serialize(properties, GameJson.Options);
        // The level becomes part of the event's name: starting level "12" gives
        // "level_started_12".
        SendCustomEvent(new RecordingEvent($"{name}_{levelId}", json));
    }
}
