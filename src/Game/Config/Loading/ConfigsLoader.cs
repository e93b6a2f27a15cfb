using Engine.Storage;
using FBConfig;
using Tilewind.App.Languages;
using Tilewind.Backend.FormPost;
using Tilewind.Backend.Rpc;
using Tilewind.Config.Files;
using Tilewind.Config.Resolvers;
using Tilewind.Core.Bus;
using Tilewind.Core.Files;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Config.Loading;

/// <summary>Loads the configuration from local files at start-up, and applies the updates that the server sends later.</summary>
public sealed class ConfigsLoader : IGameMessageListener, IConfigsLoader
{
    private const string WaitForRPCCallFlag = "WaitForRPCCallFlag";

    private const string RequiredFiles = "RequiredFilesConfig";

    private readonly IConfig _config;
    private readonly IReadOnlyList<IConfigResolver> _configTypes;
    private readonly ConfigManifest _configManifest;
    private IConfigResolver? _texts;
    private Task _lastDelivery = Task.CompletedTask;
    private bool _areVitalsLoaded;

    public ConfigsLoader(IConfig config, IReadOnlyList<IConfigResolver> configTypes)
    {
        GameFolders.CreateIfPossible(ConfigUtils.PersistentDataPath);
        _config = config;
        _configTypes = configTypes;
        _configManifest = new ConfigManifest();
    }

    public bool Loaded { get; private set; }

    /// <summary>False in a tool. Only tools may replace the packaged files.</summary>
    public bool IsPlaying { get; init; } = true;

    /// <summary>Reads everything that the start of the game needs. Without <paramref name="async"/> it blocks.</summary>
    public async Task Init(bool async)
    {
        await _configManifest.Load(async);
        await LoadVitalConfigs(async);
    }

    public async Task LoadVitalConfigs(bool async)
    {
        LoadingTimeMetricsManager.VitalsConfigsLoadingStart();
        IConfigResolver[] resolvers =
        [
            .. _configTypes,
            new FlatBufferConfigResolver<BundleIndexConfigDict, BundleIndexConfig, BundleIndexConfigT>(
                "FBLocalBundleIndexConfig"),
            new FlatBufferConfigResolver<BundleInfoConfigDict, BundleInfoConfig, BundleInfoConfigT>("FBLocalBundleInfoConfig"),
            new FlatBufferLazyConfigResolver<SpriteToAtlasConfigDict, SpriteToAtlasConfig, SpriteToAtlasConfigT>(
                "FBLocalSpriteToAtlasConfig"),
            GetTexts(),
        ];

        if (async)
            await Task.WhenAll(resolvers.Select(resolver => Background.Run(() => InitializeResolver(resolver, async)).Unwrap()));
        else
            Array.ForEach(resolvers, resolver => InitializeResolver(resolver, async).Forget());

        LoadingTimeMetricsManager.ReportAllVitalConfigsLoad();
        _areVitalsLoaded = true;
        Loaded |= !ShouldWaitForRPCCall();
    }

    /// <summary>
    /// Noted while the first request to the server is under way. A run that ended before its answer leaves the flag set, and
    /// the next one then waits for an answer before it counts as loaded.
    /// </summary>
    public void SetWaitForRPCCallFlag(bool value)
    {
        Preferences.Set(WaitForRPCCallFlag, value);
        Preferences.Save();

        // A request that the server refused brings nothing to wait for.
        Loaded |= !value && _areVitalsLoaded && _lastDelivery.IsCompleted;
    }

    public void OnMessage(IGameMessage message) => (message as ConfigMessage)?.Apply(this);

    /// <summary>Applies files that the server sent, after those of earlier replies.</summary>
    public Task ProcessServerConfig(IReadOnlyDictionary<string, ConfigVersionInfo?> configs) =>
        _lastDelivery = ProcessAfter(_lastDelivery, configs);

    /// <summary>Returns the local version of each file that the server can send, or an empty string if there is none.</summary>
    public Dictionary<string, string> GetExistingMetaConfigs() =>
        _configTypes
            .Select(resolver => resolver.GetName())
            .Append(LanguageHelper.GetSystemLanguageTextConfigName())
            .ToDictionary(name => name, GetHash);

    public void SendLoadConfigsCommand() => RpcCommands.SendAsync<LoadConfigsCommand>(GetExistingMetaConfigs()).Forget();

    public ConfigMetadataT? GetManifestConfigInfo(string key) => _configManifest.GetConfigInfo(key);

    public IReadOnlyList<IConfigResolver> GetConfigsToLoad() => _configTypes;

    /// <summary>Saves the manifest of the downloaded files for the next start.</summary>
    internal void SaveConfigMetadata() => _configManifest.Save();

    private string GetHash(string name) => _configManifest.GetConfigInfo(name)?.Hash ?? "";

    private static bool ShouldWaitForRPCCall() => Preferences.GetBool(WaitForRPCCallFlag);

    /// <summary>Returns the resolver for the texts of the current language.</summary>
    private IConfigResolver GetTexts()
    {
        string name = LanguageHelper.GetSystemLanguageTextConfigName();
        if (_texts?.GetName() != name)
            _texts = new FlatBufferLazyConfigResolver<TextConfigDict, TextConfig, TextConfigT>(name);

        return _texts;
    }

    private async Task InitializeResolver(IConfigResolver resolver, bool async)
    {
        await resolver.Init(_configManifest, async, fromServer: false);
        _config.AddConfig(resolver.GetName(), resolver, isUpdate: false);
    }

    private async Task ProcessAfter(Task earlier, IReadOnlyDictionary<string, ConfigVersionInfo?> configs)
    {
        await earlier;
        LoadingTimeMetricsManager.ServerConfigsLoadingStart();
        await Task.WhenAll(
            _configTypes.Append(GetTexts())
                .Where(resolver => configs.ContainsKey(resolver.GetName()))
                .Select(resolver => Try(() => Update(resolver, configs))));

        if (configs.Count > 0)
            await Try(() => Background.Run(SaveConfigMetadata));

        LoadingTimeMetricsManager.ReportAllServerConfigsLoad();
        Loaded = true;
    }

    /// <summary>Reads a file on a worker; its new tables are entered here, on the main thread.</summary>
    private async Task Update(IConfigResolver resolver, IReadOnlyDictionary<string, ConfigVersionInfo?> configs)
    {
        resolver.EnsureInit(_configManifest);
        await Background.Run(() => resolver.Parse(configs, async: true, fromServer: true)).Unwrap();
        _config.AddConfig(resolver.GetName(), resolver, isUpdate: true);
    }

    /// <summary>Runs the work for one file, so that its failure blocks neither the other files nor the start-up.</summary>
    private async Task Try(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            EngineLog.Exception(failure, this);
        }
    }

    /// <summary>Asks for files that are newer than those on the device.</summary>
    public void AddLoadRequest(IRPCService rpcServer)
    {
        _configManifest.Load(async: false).Forget();
        AddRequest(rpcServer, [LanguageHelper.GetSystemLanguageTextConfigName()], GetHash);
    }

    /// <summary>Asks for all files, in all languages.</summary>
    public void AddLoadRequestInitialConfig(IRPCService rpcServer)
    {
        RefuseInPlayMode(nameof(AddLoadRequestInitialConfig));
        _configManifest.Load(async: false).Forget();
        AddRequest(rpcServer, LanguageHelper.GetQPLanguages().Values.Select(LanguageHelper.GetTextConfigName), static _ => "");
    }

    internal void OnConfigLoaded(RPCResponse response)
    {
        RefuseInPlayMode(nameof(OnConfigLoaded));
        var result = (IReadOnlyDictionary<string, object?>?)response.Result;
        if (!response.Success || result is null)
            return;

        IEnumerable<IConfigResolver> texts = result.Keys
            .Where(name => name.StartsWith(ConfigUtils.GetKey<TextConfig>(), StringComparison.Ordinal))
            .Select(name => new FlatBufferConfigResolver<TextConfigDict, TextConfig, TextConfigT>(name));

        foreach (IConfigResolver resolver in _configTypes.Concat(texts))
            TakeIntoPackage(resolver, result);

        _configManifest.Save(ConfigUtils.BundleDataPath);
    }

    private void AddRequest(IRPCService rpcServer, IEnumerable<string> texts, Func<string, object> findHash)
    {
        Dictionary<string, object> configs = _configTypes
            .Select(resolver => resolver.GetName())
            .Append(RequiredFiles)
            .Concat(texts)
            .ToDictionary(name => name, findHash);

        rpcServer.AddRequest(RPCFactory.Config(configs, OnConfigLoaded));
    }

    /// <summary>Stores one file in the package. A failure is logged and does not affect the other files.</summary>
    private void TakeIntoPackage(IConfigResolver resolver, IReadOnlyDictionary<string, object?> result)
    {
        try
        {
            resolver.EnsureInit(_configManifest);
            resolver.ChangeFileStorage(new FileStorage(ConfigUtils.BundleDataPath));
            resolver.Parse(result, fromServer: false);
            _config.AddConfig(resolver.GetName(), resolver, isUpdate: false);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }

    private void RefuseInPlayMode(string operation)
    {
        if (IsPlaying)
            throw new InvalidOperationException($"{operation} should not be called in play mode.");
    }
}
