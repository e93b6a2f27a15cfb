using System.Collections.Concurrent;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.Services.Analytics;

namespace Tilewind.Config;

/// <summary>The configuration of the game. It knows who has read which table and hands out theirs, not copies.</summary>
public sealed partial class Config : IConfig, IContextInitializable, IContextReleasable
{
    private static readonly string[] s_defaultRows = ["default", "Default"];

    private readonly ConcurrentDictionary<string, IConfigResolver> _configs = new(StringComparer.Ordinal);
    private IEventDispatcher? _eventDispatcher;
    private ConfigsLoader? _configsLoader;

    public bool Loaded => _configsLoader?.Loaded == true;

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        LoadBrainCloudConfigOverrides();
        _eventDispatcher.RemoveListener<LeanplumVariablesChangedEvent>(LeanplumVariablesChangedEventHandler);
        _eventDispatcher.AddListener<LeanplumVariablesChangedEvent>(LeanplumVariablesChangedEventHandler);
    }

    public void ReleaseByContext(IContext context)
    {
        _eventDispatcher?.RemoveListener<LeanplumVariablesChangedEvent>(LeanplumVariablesChangedEventHandler);
        s_onConfigUpdated.Value = null;
    }

    public void Init(ConfigsLoader configsLoader)
    {
        _configsLoader = configsLoader;
        foreach (IConfigResolver resolver in configsLoader.GetConfigsToLoad())
            resolver.AddConfigResolvers(_configs, null);
    }

    public bool HasConfig(string key) => _configs.ContainsKey(key);

    public Type? GetConfigType(string className)
    {
        Type? type = ConfigTypeRegistry.All.GetValueOrDefault(className);
        if (type is null)
            QzvDebug.LogError(LogCat.Config, $"Config Type was not found. class={className}");

        return type;
    }

    public IDictionary<string, T>? Get<T>() => Get<T>(ConfigUtils.GetKey<T>());

    public IDictionary<string, T>? Get<T>(string? key) =>
        GetConfigResolver(key) is { } resolver ? resolver.GetConfig<T>() : new Dictionary<string, T>();

    public string? GetHash<T>() => _configsLoader?.GetManifestConfigInfo(ConfigUtils.GetKey<T>())?.Hash;

    public T GetFromDictionary<T>(string? uid)
    {
        IDictionary<string, T> rows = Get<T>()
            ?? throw new InvalidOperationException($"{typeof(T).Name} is null while trying to get {uid} from it");

        return uid is not null && rows.TryGetValue(uid, out T? row) ? row : default!;
    }

    public T TryGetDefaultFromDictionary<T>()
    {
        IDictionary<string, T>? rows = Get<T>();
        foreach (string uid in s_defaultRows)
        {
            if (rows is not null && rows.TryGetValue(uid, out T? row))
                return row;
        }

        return default!;
    }

    private IConfigResolver? GetConfigResolver(string? key) => key is null ? null : _configs.GetValueOrDefault(key);
}
