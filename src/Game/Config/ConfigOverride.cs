using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Core.Configs;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;

namespace Tilewind.Config;

/// <summary>New values for fields of some rows of one table.</summary>
public sealed class ConfigOverride
{
    private readonly Dictionary<string, JsonElement> _rows;

    private ConfigOverride(string configName, Dictionary<string, JsonElement> rows)
    {
        ConfigName = configName;
        _rows = rows;
    }

    public string ConfigName { get; }

    /// <summary>Parses overrides keyed by table name. Most of the backend's settings are not overrides and are skipped.</summary>
    public static List<ConfigOverride> ReadAll(IEnumerable<KeyValuePair<string, string?>> texts)
    {
        List<ConfigOverride> overrides = [];
        foreach ((string name, string? text) in texts)
        {
            if (text?.StartsWith('{') != true)
                continue;

            try
            {
                var rows = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text, GameJson.Options)!;
                overrides.Add(new ConfigOverride(TempConfigNameChange(name), rows));
            }
            catch (JsonException failure)
            {
                Report(name, failure);
            }
        }

        return overrides;
    }

    /// <summary>Some operators still use names from before the tables had their prefix.</summary>
    public static string TempConfigNameChange(string configName)
    {
        if (configName == "TeamCoopGameEventConfig")
            return "FBTeamEventConfig";

        return configName.StartsWith(ConfigUtils.TablePrefix, StringComparison.Ordinal)
            ? configName
            : ConfigUtils.TablePrefix + configName;
    }

    /// <summary>Changes the rows one by one. On a failure it logs, stops and returns false; earlier rows stay changed.</summary>
    public bool ApplyTo(IOverridableTable table)
    {
        try
        {
            foreach ((string uid, JsonElement row) in _rows)
                table.Override(uid, form => Fill(form, ReadFields(row)));

            return true;
        }
        catch (Exception failure)
        {
            Report(ConfigName, failure);
            return false;
        }
    }

    private static void Report(string configName, Exception failure)
    {
        Exception cause = failure.GetBaseException();
        QzvDebug.LogError(LogCat.Config, $"Error while overriding config '{configName}': {cause.Message}\n{cause.StackTrace}");
    }

    /// <summary>Reads the fields from a JSON object, or from a string that contains one.</summary>
    private static Dictionary<string, JsonElement> ReadFields(JsonElement row)
    {
        string text = row.ValueKind == JsonValueKind.String ? row.GetString()! : row.GetRawText();
        return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text, GameJson.Options)
            ?? throw new JsonException("A row is no object");
    }

    /// <summary>Replaces whole fields, including lists. All values are parsed first, so an invalid one changes nothing.</summary>
    private static void Fill(object form, Dictionary<string, JsonElement> fields)
    {
        GameJson.Options.MakeReadOnly(populateMissingResolver: true);
        JsonTypeInfo type = GameJson.Options.GetTypeInfo(form.GetType());
        List<(JsonPropertyInfo Property, object? Value)> values = [];
        foreach ((string name, JsonElement value) in fields)
        {
            if (FindProperty(type, name) is { Set: not null } property)
                values.Add((property, value.Deserialize(property.PropertyType, GameJson.Options)));
        }

        foreach ((JsonPropertyInfo property, object? value) in values)
            property.Set!(form, value);
    }

    private static JsonPropertyInfo? FindProperty(JsonTypeInfo type, string name) =>
        type.Properties.FirstOrDefault(property => property.Name == name)
        ?? type.Properties.FirstOrDefault(property => property.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
