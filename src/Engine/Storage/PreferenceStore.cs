using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.Loop;

namespace Engine.Storage;

/// <summary>Small settings by name, in one file that is written in the background.</summary>
/// <remarks>Every write is repeated into a backup beside the file, which is read if the file is missing or damaged.</remarks>
public sealed class PreferenceStore
{
    public const string BackupExtension = ".backup";

    private static readonly JsonSerializerOptions s_indented = new() { WriteIndented = true };

    /// <summary>Changes that come together are written together.</summary>
    private static readonly TimeSpan s_gatherTime = TimeSpan.FromSeconds(0.5);

    private readonly Lock _valuesLock = new();
    private readonly Lock _fileLock = new();
    private readonly Dictionary<string, object> _values = [];
    private readonly string? _path;
    private bool _isChanged;
    private bool _isScheduled;

    /// <summary>Opens the store in that file. With a null path the settings are kept in memory only.</summary>
    public PreferenceStore(string? path = null)
    {
        _path = path;
        if (path is not null && !TryRead(path) && TryRead(path + BackupExtension))
            Changed();
    }

    /// <summary>Keeps all writing on the caller's thread: changes wait until the store is flushed.</summary>
    public bool WritesOnlyOnFlush { get; init; }

    /// <summary>True if the last write failed. Its changes are written by the next flush that works.</summary>
    public bool IsFailing { get; private set; }

    /// <summary>The value, if there is one of this type.</summary>
    public bool TryGet<T>(string name, out T value)
    {
        lock (_valuesLock)
        {
            bool isThere = _values.TryGetValue(name, out object? stored) && stored is T;
            value = isThere ? (T)stored! : default!;
            return isThere;
        }
    }

    public bool Has(string name)
    {
        lock (_valuesLock)
            return _values.ContainsKey(name);
    }

    public void Set(string name, object value)
    {
        lock (_valuesLock)
        {
            if (_values.TryGetValue(name, out object? before) && before.Equals(value))
                return;

            _values[name] = value;
            Changed();
        }
    }

    public void Delete(string name)
    {
        lock (_valuesLock)
        {
            if (_values.Remove(name))
                Changed();
        }
    }

    public void DeleteAll()
    {
        lock (_valuesLock)
        {
            _values.Clear();
            Changed();
        }
    }

    /// <summary>Begins to write what changed and does not wait for it.</summary>
    public void FlushInBackground()
    {
        if (WritesOnlyOnFlush)
            Flush();
        else if (_path is not null)
            Task.Run(Flush);
    }

    /// <summary>Writes what changed and returns when it is on the disk; false if it can't be written.</summary>
    public bool Flush()
    {
        if (_path is null)
            return true;

        lock (_fileLock)
        {
            byte[] content;
            lock (_valuesLock)
            {
                if (!_isChanged)
                    return true;

                _isChanged = false;
                content = Compose();
            }

            try
            {
                SafeFile.Write(_path, content);
                SafeFile.Write(_path + BackupExtension, content);
                IsFailing = false;
                return true;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                lock (_valuesLock)
                    _isChanged = true;

                // A full disk fails every write alike; one report is enough.
                if (!IsFailing)
                    EngineLog.Warning($"The preferences can't be written: {failure.Message}", this);

                IsFailing = true;
                return false;
            }
        }
    }

    private static object? FromJson(JsonNode? node) => node switch
    {
        JsonObject { Count: 1 } typed when typed["float"] is { } number => (float)number,
        JsonValue value when value.GetValueKind() == JsonValueKind.Number => (int)value,
        JsonValue value when value.GetValueKind() == JsonValueKind.String => (string)value!,
        _ => null,
    };

    private static JsonNode? ToJson(object value) => value switch
    {
        float number => new JsonObject { ["float"] = number },
        int number => number,
        _ => value.ToString(),
    };

    private byte[] Compose()
    {
        var all = new JsonObject();
        foreach ((string name, object value) in _values.OrderBy(static entry => entry.Key, StringComparer.Ordinal))
            all[name] = ToJson(value);

        return JsonSerializer.SerializeToUtf8Bytes(all, s_indented);
    }

    private bool TryRead(string path)
    {
        if (!File.Exists(path))
            return false;

        try
        {
            JsonObject all = JsonNode.Parse(File.ReadAllBytes(path))?.AsObject() ?? throw new JsonException($"{path} is empty");
            foreach ((string name, JsonNode? node) in all)
            {
                if (FromJson(node) is { } value)
                    _values[name] = value;
            }

            return true;
        }
        catch (Exception failure) when (failure
            is JsonException or InvalidOperationException or FormatException or IOException or UnauthorizedAccessException)
        {
            // Keep the damaged file for inspection; the next write would overwrite it.
            _values.Clear();
            SafeFile.TryCopy(path, path + ".damaged");
            EngineLog.Exception(failure, this);
            return false;
        }
    }

    private void Changed()
    {
        _isChanged = true;
        if (_isScheduled || WritesOnlyOnFlush || _path is null)
            return;

        _isScheduled = true;
        Task.Run(WriteSoon);
    }

    private async Task WriteSoon()
    {
        await Task.Delay(s_gatherTime);
        lock (_valuesLock)
            _isScheduled = false;

        Flush();
    }
}
