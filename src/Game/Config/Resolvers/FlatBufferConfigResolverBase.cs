using Tilewind.Config.Files;
using Tilewind.Core.Files;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Tables;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Config.Resolvers;

/// <summary>
/// Reads one file and makes its tables from it. It runs on workers while the game uses the tables that were there before,
/// so these are never changed but replaced whole.
/// </summary>
public abstract class FlatBufferConfigResolverBase<TDict, TItem>(string name) : ConfigResolverBase<TItem>(name)
    where TDict : struct, IConfigTable
{
    private ConfigFlatbufferLoader? _flatbufferLoader;
    private TDict? _configParse;

    private ConfigFlatbufferLoader Loader =>
        _flatbufferLoader ?? throw new InvalidOperationException($"{Name} is read before it is initialised");

    public override void Init(ConfigManifest manifest) =>
        _flatbufferLoader = new ConfigFlatbufferLoader(manifest, new FileStorage(ConfigUtils.PersistentDataPath));

    public override void EnsureInit(ConfigManifest configManifest)
    {
        if (_flatbufferLoader is null)
            Init(configManifest);
    }

    public override Task Init(
        ConfigManifest manifest, bool async, bool fromServer, IReadOnlyDictionary<string, ConfigVersionInfo?>? configs = null)
    {
        Init(manifest);
        return Parse(configs, async, fromServer);
    }

    public override void ChangeFileStorage(IFileStorage fileStorage) => Loader.ChangeFileStorage(fileStorage);

    public override void Parse(IReadOnlyDictionary<string, object?> result, bool fromServer) =>
        ProcessConfigLegacy(Loader.ParseConfig<TDict>(result, Name, fromServer), isDelivered: result.ContainsKey(Name));

    public override async Task Parse(IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, bool async, bool fromServer)
    {
        TDict? root = await Loader.ParseConfigAsync<TDict>(configs, Name, async, fromServer);
        ProcessConfig(root, isDelivered: configs?.ContainsKey(Name) == true);
    }

    /// <summary>Makes new tables from the file, or empty ones when there is none.</summary>
    protected abstract void CreateConfig(TDict? configParse);

    /// <summary>Called when the tables are kept unchanged.</summary>
    protected virtual void KeepConfig()
    {
    }

    /// <summary>Replaces the tables by those of a file, and reports how long that took.</summary>
    private void ProcessConfig(TDict? root, bool isDelivered)
    {
        if (KeepsConfig(root, isDelivered))
            return;

        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        Use(root);
        LoadingTimeMetricsManager.ReportConfigParse(Name, start);
    }

    /// <summary>Like <see cref="ProcessConfig"/>, for a reply in the older format, which is not measured.</summary>
    private void ProcessConfigLegacy(TDict? root, bool isDelivered)
    {
        if (!KeepsConfig(root, isDelivered))
            Use(root);
    }

    /// <summary>Whether to keep the current tables, so that a damaged delivery does not empty them in a running game.</summary>
    private bool KeepsConfig(TDict? root, bool isDelivered)
    {
        if (root is not null || _configParse is null || !isDelivered)
            return false;

        KeepConfig();
        return true;
    }

    private void Use(TDict? root)
    {
        CreateConfig(root);
        _configParse = root;
    }
}
