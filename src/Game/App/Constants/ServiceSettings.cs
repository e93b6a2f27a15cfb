using System.Collections;
using System.Reflection;
using System.Text.Json;
using Engine.Storage;
using Tilewind.Core.Serialization;

namespace Tilewind.App.Constants;

/// <summary>
/// Addresses, ids and keys of the services outside this machine. They are empty unless the file "services.json" beside the
/// program or an environment variable such as TILEWIND_PRODSERVER sets them; what is empty is answered by a stand-in.
/// </summary>
/// <remarks>Some are secrets: they belong neither into the repository nor into the log.</remarks>
public sealed partial class ServiceSettings
{
    public const string FileName = "services.json";
    public const string VariablePrefix = "TILEWIND_";

    private static readonly ProcessValue<Lazy<ServiceSettings>> s_current =
        ProcessValue<Lazy<ServiceSettings>>.MadeBy(static () => new Lazy<ServiceSettings>(ReadAll));

    /// <summary>Read once, when somebody first needs one of them.</summary>
    public static ServiceSettings Current
    {
        get => s_current.Value.Value;
        set => s_current.Value = new Lazy<ServiceSettings>(value);
    }

    /// <summary>The variables come before the file; names match in any letter case.</summary>
    public static ServiceSettings Read(string file, IDictionary variables)
    {
        ServiceSettings settings = ReadFile(file);
        foreach (PropertyInfo setting in typeof(ServiceSettings).GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (FindVariable(variables, VariablePrefix + setting.Name) is { } value)
                setting.SetValue(settings, value);
        }

        return settings;
    }

    private static ServiceSettings ReadAll() =>
        Read(Path.Combine(GameFolders.Packaged, FileName), Environment.GetEnvironmentVariables());

    private static ServiceSettings ReadFile(string file)
    {
        if (!File.Exists(file))
            return new ServiceSettings();

        try
        {
            byte[] content = File.ReadAllBytes(file);
            return JsonSerializer.Deserialize<ServiceSettings>(content, GameJson.Options) ?? new ServiceSettings();
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            // The message of a JSON failure could repeat a part of the file.
            EngineLog.Error($"{file} can't be read ({failure.GetType().Name}): the game goes on without it");
            return new ServiceSettings();
        }
    }

    private static string? FindVariable(IDictionary variables, string name)
    {
        foreach (DictionaryEntry variable in variables)
        {
            if (name.Equals((string)variable.Key, StringComparison.OrdinalIgnoreCase))
                return (string?)variable.Value;
        }

        return null;
    }
}
