using Tilewind.Core.Files;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Tables;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Config.Files;

/// <summary>Finds the current version of one configuration file: just delivered, downloaded earlier, or packaged.</summary>
public sealed class ConfigFlatbufferLoader(ConfigManifest configManifest, IFileStorage fileStorage)
{
    private readonly ConfigManifest _configManifest = configManifest;
    private readonly FlatbufferSerializer _flatbufferSerializer = new();
    private IFileStorage _fileStorage = fileStorage;

    public void ChangeFileStorage(IFileStorage fileStorage) => _fileStorage = fileStorage;

    /// <summary>The root table of a delivered file, or else of the file that is on the device; null when neither can be read.</summary>
    public async Task<T?> ParseConfigAsync<T>(
        IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, string? configName, bool async, bool fromServer)
        where T : struct, IConfigTable
    {
        string name = configName ?? ConfigUtils.GetKey<T>();
        if (configs is null || !configs.TryGetValue(name, out ConfigVersionInfo? delivered))
            return await ReadConfigAsync<T>(name, async, fromServer);

        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        return Take(name, delivered, _flatbufferSerializer.DeserializeBytes<T>(delivered?.Data), start, fromServer);
    }

    /// <summary>The same for the older kind of answer, whose files are texts: "filename", "hash" and "data" by configuration.</summary>
    public T? ParseConfig<T>(IReadOnlyDictionary<string, object?> result, string? configName, bool fromServer)
        where T : struct, IConfigTable
    {
        string name = configName ?? ConfigUtils.GetKey<T>();
        if (!result.TryGetValue(name, out object? entry))
        {
            // Without waits the task is complete already.
            return ReadConfigAsync<T>(name, async: false, fromServer).GetAwaiter().GetResult();
        }

        var texts = (IReadOnlyDictionary<string, object?>)entry!;
        var delivered = new ConfigVersionInfo { Filename = (string?)texts["filename"], Hash = (string?)texts["hash"] };
        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        T? root = _flatbufferSerializer.DeserializeBase64String<T>((string?)texts["data"], out byte[]? data);
        delivered.Data = data;
        return Take(name, delivered, root, start, fromServer);
    }

    private T? Take<T>(string configName, ConfigVersionInfo? delivered, T? root, DateTimeOffset start, bool fromServer)
        where T : struct, IConfigTable
    {
        if (root is null)
        {
            LoadingTimeMetricsManager.ReportConfigLoadFail(configName, "corrupted_data", start, fromServer);
            return null;
        }

        LoadingTimeMetricsManager.ReportConfigLoadSuccess(configName, start, fromServer);
        Keep(configName, delivered!);
        return root;
    }

    /// <summary>The manifest must never name a file that is not there, or the table would be missing from the next start on.</summary>
    private void Keep(string configName, ConfigVersionInfo delivered)
    {
        try
        {
            string file = Path.GetFileName(delivered.Filename) is { Length: > 0 } name
                ? name
                : ConfigUtils.GetFileName(configName, delivered.Hash);
            _fileStorage.SaveConfigBytes(file, delivered.Data);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            EngineLog.Exception(failure, this);
            return;
        }

        _configManifest.UpdateHash(configName, delivered.Hash);
    }

    private async Task<T?> ReadConfigAsync<T>(string configName, bool async, bool fromServer)
        where T : struct, IConfigTable
    {
        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        if (_configManifest.GetConfigInfo(configName) is not { } entry)
        {
            LoadingTimeMetricsManager.ReportConfigLoadFail(configName, "not_in_manifest", start, fromServer);
            return null;
        }

        string file = ConfigUtils.GetFileName(configName, entry.Hash);
        string downloaded = $"{ConfigUtils.PersistentDataPath}/{file}";
        T? root = async
            ? await _flatbufferSerializer.DeserializeFileAsync<T>(downloaded)
            : _flatbufferSerializer.DeserializeFile<T>(downloaded);

        string? failure = null;
        if (root is null)
        {
            string packaged = $"{ConfigUtils.BundleDataPath}/{file}";
            byte[]? bytes = async
                ? await _flatbufferSerializer.ReadBytesFromFileAsync(packaged)
                : _flatbufferSerializer.ReadBytesFromFile(packaged);

            root = bytes is null ? null : _flatbufferSerializer.DeserializeBytes<T>(bytes);
            if (root is not null)
                _fileStorage.SaveConfigBytesAsync(file, bytes);
            else
                failure = bytes is null ? "not_exist" : "corrupted_file";
        }

        if (failure is null)
            LoadingTimeMetricsManager.ReportConfigLoadSuccess(configName, start, fromServer);
        else
            LoadingTimeMetricsManager.ReportConfigLoadFail(configName, failure, start, fromServer);

        return root;
    }
}
