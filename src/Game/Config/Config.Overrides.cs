using System.Text.Json;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config.Overrides;
using Tilewind.Config.Resolvers;
using Tilewind.Core.Serialization;
using Tilewind.Services.Analytics;

namespace Tilewind.Config;

// Operators change single rows of a running game: through the backend's settings, whose last state is kept for the next start,
// and through the marketing service. Where both change a field, the backend wins.
public sealed partial class Config
{
    public const string BrainCloudConfigOverridePrefKey = "BC/Config_Overrides";

    private IReadOnlyDictionary<string, object?> _configOverridesByLeanplum = new Dictionary<string, object?>();
    private Dictionary<string, object?> _configOverridesByBrainCloud = [];
    private bool _applyConfigOverrides;

    public void UpdateBrainCloudConfigOverrides(IReadOnlyDictionary<string, BCGlobalPropertiesDataEntry>? propertiesDict)
    {
        Dictionary<string, object?> overrides = [];
        foreach (BCGlobalPropertiesDataEntry entry in propertiesDict?.Values ?? [])
        {
            if (entry.Name is not null)
                overrides[entry.Name] = entry.Value;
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
        KeyValuePair<string, string?>[] texts = [.. GetOverrideTexts()];

        // The texts can be long, so a worker reads them. Rows are only changed here, where the game reads them too.
        List<ConfigOverride> overrides = await Background.Run(() => ConfigOverride.ReadAll(texts));
        foreach (ConfigOverride configOverride in overrides)
        {
            if (Apply(configOverride) is { } changed)
                _updatedConfigs.Add(changed);
        }
    }

    /// <summary>Changes the tables of a file that was just replaced in the same way as those before.</summary>
    private void ApplyConfigOverrides(IConfigResolver resolver)
    {
        IEnumerable<KeyValuePair<string, string?>> texts = GetOverrideTexts()
            .Where(text => GetConfigResolver(ConfigOverride.TempConfigNameChange(text.Key)) == resolver);

        foreach (ConfigOverride configOverride in ConfigOverride.ReadAll(texts))
            Apply(configOverride);
    }

    private IEnumerable<KeyValuePair<string, string?>> GetOverrideTexts() =>
        _configOverridesByLeanplum
            .Concat(_configOverridesByBrainCloud)
            .Select(entry => KeyValuePair.Create(entry.Key, entry.Value?.ToString()?.Trim()));

    /// <summary>Gives the row type of the table that was changed, or null.</summary>
    private Type? Apply(ConfigOverride configOverride)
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
}
