using Tilewind.Formats.Legacy;
using Tilewind.Core.Files;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Config.Files;

/// <summary>Reads tables of the former configuration model, whose files are named and kept like the current ones.</summary>
public sealed class ConfigProtobufLoader : ConfigFileLoader
{
    private readonly ProtobufSerializer _protobufSerializer;

    public ConfigProtobufLoader(ConfigManifest configManifest, IFileStorage fileStorage)
        : this(configManifest, fileStorage, new ProtobufSerializer())
    {
    }

    private ConfigProtobufLoader(ConfigManifest configManifest, IFileStorage fileStorage, ProtobufSerializer serializer)
        : base(configManifest, fileStorage, serializer)
    {
        _protobufSerializer = serializer;
    }

    /// <summary>The table from the files on the device, or null.</summary>
    public Dictionary<string, TProto>? ReadConfig<TProto>(string configName, bool fromServer) =>
        ParseConfig<TProto>(new Dictionary<string, object?>(), configName, fromServer);

    /// <summary>The table from the files on the device, or null.</summary>
    public Task<Dictionary<string, TProto>?> ReadConfigAsync<TProto>(string configName, bool fromServer) =>
        ParseConfigAsync<TProto>(null, configName, fromServer);

    /// <summary>The table from a delivered file, or else from the files on the device.</summary>
    public Task<Dictionary<string, TProto>?> ParseConfigAsync<TProto>(
        IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, string? configName, bool fromServer) =>
        Parse(configs, configName ?? ConfigUtils.GetKey<TProto>(), async: true, fromServer, Open<TProto>);

    /// <summary>The table from a delivered file, or else from the files on the device.</summary>
    public Dictionary<string, TProto>? ParseConfig<TProto>(
        IReadOnlyDictionary<string, ConfigVersionInfo?> configs, string? configName, bool fromServer)
    {
        ArgumentNullException.ThrowIfNull(configs);

        // A synchronous read has already completed its task.
        return Parse(configs, configName ?? ConfigUtils.GetKey<TProto>(), async: false, fromServer, Open<TProto>)
            .GetAwaiter().GetResult();
    }

    /// <summary>Parses the older reply format: the strings "filename", "hash" and "data" for each configuration.</summary>
    public Dictionary<string, TProto>? ParseConfig<TProto>(
        IReadOnlyDictionary<string, object?> result, string? configName, bool fromServer) =>
        Parse(
            result,
            configName ?? ConfigUtils.GetKey<TProto>(),
            fromServer,
            Open<TProto>,
            text => Open<TProto>(ProtobufSerializer.FromBase64(text)) is { } table
                ? (table, _protobufSerializer.SerializeTable<TProto, ConfigSerializer>(table))
                : (null, null));

    private Dictionary<string, TProto>? Open<TProto>(byte[]? bytes) =>
        bytes is null ? null : _protobufSerializer.DeserializeTable<TProto, ConfigSerializer>(bytes);
}
