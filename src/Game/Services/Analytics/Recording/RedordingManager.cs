using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>Marks in a recording of the screen where levels start and end.</summary>
public static class RedordingManager
{
    public const string LevelStartedEventName = "level_started";
    public const string LevelEndedEventName = "level_ended";

    private static readonly ProcessValue<Action<RecordingEvent>?> s_recorder = new(null);

    /// <summary>Takes the marks. Null while nothing is recorded.</summary>
    public static Action<RecordingEvent>? Recorder
    {
        get => s_recorder.Value;
        set => s_recorder.Value = value;
    }

    public static void SendLevelStartedEvent(string levelId, IReadOnlyDictionary<string, object?> properties) =>
        Send(LevelStartedEventName, levelId, properties);

    public static void SendLevelEndedEvent(string levelId, IReadOnlyDictionary<string, object?> properties) =>
        Send(LevelEndedEventName, levelId, properties);

    private static void Send(string name, string levelId, IReadOnlyDictionary<string, object?> properties) =>
        Recorder?.Invoke(
            new RecordingEvent($"{name}_{levelId}", JsonSerializer.Serialize(properties, GameJson.Options)));
}
