using Tilewind.Core.Files;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Files;

/// <summary>Opens the current version of a configuration file. Its root table is read in place.</summary>
public sealed class ConfigFlatbufferLoader : ConfigFileLoader
{
    private readonly FlatbufferSerializer _flatbufferSerializer;

    public ConfigFlatbufferLoader(ConfigManifest configManifest, IFileStorage fileStorage)
        : this(configManifest, fileStorage, new FlatbufferSerializer())
    {
    }

    private ConfigFlatbufferLoader(ConfigManifest configManifest, IFileStorage fileStorage, FlatbufferSerializer serializer)
        : base(configManifest, fileStorage, serializer)
    {
        _flatbufferSerializer = serializer;
    }

    public Task<T?> ParseConfigAsync<T>(
        IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, string? configName, bool async, bool fromServer)
        where T : struct, IConfigTable =>
        Parse(configs, configName ?? ConfigUtils.GetKey<T>(), async, fromServer, _flatbufferSerializer.DeserializeBytes<T>);

    public T? ParseConfig<T>(IReadOnlyDictionary<string, ConfigVersionInfo?> configs, string? configName, bool fromServer)
        where T : struct, IConfigTable
    {
        ArgumentNullException.ThrowIfNull(configs);

        // A synchronous read has already completed its task.
        return ParseConfigAsync<T>(configs, configName, async: false, fromServer).GetAwaiter().GetResult();
    }

    /// <summary>Parses the older reply format: the strings "filename", "hash" and "data" for each configuration.</summary>
    public T? ParseConfig<T>(IReadOnlyDictionary<string, object?> result, string? configName, bool fromServer)
        where T : struct, IConfigTable =>
        Parse(
            result,
            configName ?? ConfigUtils.GetKey<T>(),
            fromServer,
            _flatbufferSerializer.DeserializeBytes<T>,
            text => (_flatbufferSerializer.DeserializeBase64String<T>(text, out byte[]? data), data));
}
