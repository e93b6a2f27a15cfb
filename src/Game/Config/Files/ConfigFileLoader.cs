using Tilewind.Core.Files;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Config.Files;

/// <summary>Finds the current version of a configuration file: just delivered, downloaded earlier, or packaged.</summary>
public abstract class ConfigFileLoader(ConfigManifest configManifest, IFileStorage fileStorage, BaseSerializer serializer)
{
    private readonly ConfigManifest _configManifest = configManifest;
    private readonly BaseSerializer _serializer = serializer;
    private IFileStorage _fileStorage = fileStorage;

    public void ChangeFileStorage(IFileStorage fileStorage) => _fileStorage = fileStorage;

    /// <summary>Parses the delivered file, or else the file on the device. Returns null if it cannot be read.</summary>
    private protected Task<T> Parse<T>(
        IReadOnlyDictionary<string, ConfigVersionInfo?>? configs,
        string configName,
        bool async,
        bool fromServer,
        Func<byte[]?, T> open)
    {
        if (configs is null || !configs.TryGetValue(configName, out ConfigVersionInfo? delivered))
            return As<T>(Read(configName, async, fromServer, bytes => open(bytes)));

        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        return Task.FromResult(Take(configName, delivered, open(delivered?.Data), start, fromServer));
    }

    /// <summary>Parses a file from the older reply format, in which files are strings.</summary>
    private protected T Parse<T>(
        IReadOnlyDictionary<string, object?> result,
        string configName,
        bool fromServer,
        Func<byte[]?, T> open,
        Func<string?, (T Opened, byte[]? Data)> openText)
    {
        // A synchronous read has already completed its task.
        if (!result.TryGetValue(configName, out object? entry))
            return (T)Read(configName, async: false, fromServer, bytes => open(bytes)).GetAwaiter().GetResult()!;

        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        var texts = (IReadOnlyDictionary<string, object?>)entry!;
        (T opened, byte[]? data) = openText((string?)texts["data"]);
        ConfigVersionInfo delivered = new() { Filename = (string?)texts["filename"], Hash = (string?)texts["hash"], Data = data };
        return Take(configName, delivered, opened, start, fromServer);
    }

    private static async Task<T> As<T>(Task<object?> reading) => (T)(await reading)!;

    /// <remarks>It doesn't know the table's type, because an asynchronous method is compiled again for each one.</remarks>
    private async Task<object?> Read(string configName, bool async, bool fromServer, Func<byte[]?, object?> open)
    {
        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        object? result = null;
        string? failure = EventParameters.NotInManifest;
        if (_configManifest.GetConfigInfo(configName) is { } entry)
        {
            string? hash = entry.Hash;
            string file = ConfigUtils.GetFileName(configName, hash);
            (result, failure) = await ReadFile(file, async, open);

            // Forget the version, or the server would not send the file again.
            if (failure is not null)
                _configManifest.RemoveVersion(entry, hash);
        }

        if (failure is null)
            LoadingTimeMetricsManager.ReportConfigLoadSuccess(configName, start, fromServer);
        else
            LoadingTimeMetricsManager.ReportConfigLoadFail(configName, failure, start, fromServer);

        return result;
    }

    /// <summary>Reads a file. A valid packaged file is also copied to the download folder, replacing a damaged one.</summary>
    private async Task<(object? Result, string? Failure)> ReadFile(string file, bool async, Func<byte[]?, object?> open)
    {
        byte[]? bytes = await ReadBytes($"{ConfigUtils.PersistentDataPath}/{file}", async);
        if (bytes is not null && open(bytes) is { } downloaded)
            return (downloaded, null);

        bytes = await ReadBytes($"{ConfigUtils.BundleDataPath}/{file}", async);
        if (bytes is null)
            return (null, EventParameters.NotExist);

        if (open(bytes) is not { } packaged)
            return (null, EventParameters.CorruptedFile);

        _fileStorage.SaveConfigBytesAsync(file, bytes);
        return (packaged, null);
    }

    private async Task<byte[]?> ReadBytes(string path, bool async) =>
        async ? await _serializer.ReadBytesFromFileAsync(path) : _serializer.ReadBytesFromFile(path);

    private T Take<T>(string configName, ConfigVersionInfo? delivered, T opened, DateTimeOffset start, bool fromServer)
    {
        if (opened is null)
        {
            LoadingTimeMetricsManager.ReportConfigLoadFail(configName, EventParameters.CorruptedData, start, fromServer);
            return opened;
        }

        LoadingTimeMetricsManager.ReportConfigLoadSuccess(configName, start, fromServer);
        Keep(configName, delivered!);
        return opened;
    }

    /// <summary>
    /// Stores a delivered file. The manifest must never name a missing file, or the next start would lack the table.
    /// </summary>
    private void Keep(string configName, ConfigVersionInfo delivered)
    {
        try
        {
            string file = Path.GetFileName(delivered.Filename) is { Length: > 0 } name
                ? name
                : ConfigUtils.GetFileName(configName, delivered.Hash);
            _fileStorage.SaveConfigBytes(file, delivered.Data);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Info($"{configName} was not stored and will be fetched again: {failure.Message}");
            return;
        }
        catch (ArgumentException failure)
        {
            EngineLog.Exception(failure, this);
            return;
        }

        _configManifest.UpdateHash(configName, delivered.Hash);
    }
}
