using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.Core.Serialization;
using Tilewind.Services.Analytics;

namespace Tilewind.Config;

/// <summary>
/// The game's configuration. It maps each table to the resolver that read it, and returns its rows without copying.
/// </summary>
public sealed class Config : IConfig, IContextInitializable, IContextReleasable
{
    public const string BrainCloudConfigOverridePrefKey = "BC/Config_Overrides";

    private static readonly string[] s_defaultRows = ["default", "Default"];

    private static readonly ProcessValue<Action<IConfig, IReadOnlySet<Type>>?> s_onConfigUpdated = new(null, endsWithScene: true);

    private readonly ConcurrentDictionary<string, IConfigResolver> _configs = new(StringComparer.Ordinal);

    /// <summary>The tables whose overrides differ from those that were applied last.</summary>
    private readonly HashSet<string> _newlyOverridden = [];

    private IEventDispatcher? _eventDispatcher;
    private ConfigsLoader? _configsLoader;

    private IReadOnlyDictionary<string, object?> _configOverridesByLeanplum = new Dictionary<string, object?>();
    private Dictionary<string, object?> _configOverridesByBrainCloud = [];
    private bool _applyConfigOverrides;

    private HashSet<Type> _updatedConfigs = [];

    public bool Loaded => _configsLoader?.Loaded == true;

    /// <summary>Raised with the row types of all tables that have changed.</summary>
    public static event Action<IConfig, IReadOnlySet<Type>> OnConfigUpdated
    {
        add => s_onConfigUpdated.Value += value;
        remove => s_onConfigUpdated.Value -= value;
    }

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

    // Not inlined, so that the precompiler has copies for the calls through the interface.
    [MethodImpl(MethodImplOptions.NoInlining)]
    public IDictionary<string, T>? Get<T>() => Get<T>(ConfigUtils.GetKey<T>());

    public IDictionary<string, T>? Get<T>(string? key) =>
        GetConfigResolver(key) is { } resolver ? resolver.GetConfig<T>() : new Dictionary<string, T>();

    public string? GetHash<T>() => _configsLoader?.GetManifestConfigInfo(ConfigUtils.GetKey<T>())?.Hash;

    [MethodImpl(MethodImplOptions.NoInlining)]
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

    public void UpdateBrainCloudConfigOverrides(IReadOnlyDictionary<string, BCGlobalPropertiesDataEntry>? propertiesDict)
    {
        Dictionary<string, object?> overrides = [];
        foreach (BCGlobalPropertiesDataEntry entry in propertiesDict?.Values ?? [])
        {
            if (entry.Name is null)
                continue;

            overrides[entry.Name] = entry.Value;
            if (_configOverridesByBrainCloud.GetValueOrDefault(entry.Name)?.ToString() != entry.Value?.ToString())
                _newlyOverridden.Add(ConfigOverride.TempConfigNameChange(entry.Name));
        }

        _configOverridesByBrainCloud = overrides;
        _applyConfigOverrides |= overrides.Count > 0;
        Preferences.Set(BrainCloudConfigOverridePrefKey, JsonSerializer.Serialize(overrides, GameJson.Options));
        Preferences.Save();
    }

    private void LeanplumVariablesChangedEventHandler(LeanplumVariablesChangedEvent ev)
    {
        _configOverridesByLeanplum = ev.Arg0 ?? new Dictionary<string, object?>();
        _applyConfigOverrides |= _configOverridesByLeanplum.Count > 0;
    }

    private void LoadBrainCloudConfigOverrides()
    {
        string stored = Preferences.GetString(BrainCloudConfigOverridePrefKey, "");
        if (stored.Length == 0)
            return;

        if (JsonConvertExtensions.TryDeserializeObject<Dictionary<string, object?>>(stored) is not { } overrides)
            return;

        _configOverridesByBrainCloud = overrides;
        _applyConfigOverrides |= overrides.Count > 0;
    }

    private async Task ProcessConfigOverrides()
    {
        if (!_applyConfigOverrides)
            return;

        _applyConfigOverrides = false;
        _newlyOverridden.Clear();
        await ProcessConfigOverridesFrom([.. GetOverrideTexts()]);
    }

    private async Task ProcessConfigOverridesFrom(KeyValuePair<string, string?>[] texts)
    {
        // The overrides can be long, so a worker parses them. They are applied here, on the thread that reads the rows.
        List<ConfigOverride> overrides = await Background.Run(() => ConfigOverride.ReadAll(texts));
        foreach (ConfigOverride configOverride in overrides)
        {
            if (ApplyConfigOverrideTo(configOverride) is { } changed)
                _updatedConfigs.Add(changed);
        }
    }

    /// <summary>Reapplies the live overrides to the tables of a file that was just replaced.</summary>
    private void ApplyConfigOverrides(IConfigResolver resolver)
    {
        IEnumerable<KeyValuePair<string, string?>> texts = GetOverrideTexts()
            .Where(text => GetConfigResolver(ConfigOverride.TempConfigNameChange(text.Key)) == resolver);

        foreach (ConfigOverride configOverride in ConfigOverride.ReadAll(texts))
            ApplyConfigOverrideTo(configOverride);
    }

    private IEnumerable<KeyValuePair<string, string?>> GetOverrideTexts() =>
        _configOverridesByLeanplum
            .Concat(_configOverridesByBrainCloud)
            .Select(entry => KeyValuePair.Create(entry.Key, entry.Value?.ToString()?.Trim()));

    /// <summary>Applies an override. Returns the row type of the changed table, or null.</summary>
    private Type? ApplyConfigOverrideTo(ConfigOverride configOverride)
    {
        // The texts of each language are a table of their own.
        string name = configOverride.ConfigName;
        bool isTextTable = name.StartsWith(ConfigUtils.GetKey<TextConfig>(), StringComparison.Ordinal);
        Type? rowType = isTextTable ? typeof(TextConfig) : GetConfigType(name[ConfigUtils.TablePrefix.Length..]);
        if (rowType is null || GetConfigResolver(name) is not { } resolver)
            return null;

        if (resolver.GetOverridableTable(rowType) is not { } table)
        {
            string? objectForm = resolver.GetWrapperDictType(rowType).GetGenericArguments().ElementAtOrDefault(2)?.Name;
            QzvDebug.LogError(
                LogCat.Config, $"Config instance was not found. configName={name} type={rowType.Name} typeT={objectForm}");
            return null;
        }

        return configOverride.ApplyTo(table) ? rowType : null;
    }

    public void AddConfig(string name, IConfigResolver resolver, bool isUpdate)
    {
        resolver.AddConfigResolvers(_configs, name);
        if (!isUpdate)
            return;

        ApplyConfigOverrides(resolver);
        resolver.AddToUpdatedConfigs(_updatedConfigs);
    }

    public bool HasNews<T>() => _updatedConfigs.Contains(typeof(T)) || _newlyOverridden.Contains(ConfigUtils.GetKey<T>());

    public async Task TriggerOnConfigUpdated()
    {
        await ProcessConfigOverrides();
        if (_updatedConfigs.Count == 0)
            return;

        // Changes that listeners make are reported next time.
        HashSet<Type> changed = _updatedConfigs;
        _updatedConfigs = [];
        RaiseConfigUpdated(this, changed);
    }

    internal static void RaiseConfigUpdated(IConfig config, IReadOnlySet<Type> changedConfigs) =>
        s_onConfigUpdated.Value?.Invoke(config, changedConfigs);
}
