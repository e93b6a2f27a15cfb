using Tilewind.Backend.BrainCloud;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;

namespace Tilewind.Config;

/// <summary>The configuration tables, by the type of their rows. Tables are used on the main thread only.</summary>
public interface IConfig
{
    /// <summary>True once the game has everything that its start needs.</summary>
    bool Loaded { get; }

    bool HasConfig(string key);

    /// <summary>The type of that name among all types of the configuration, or null.</summary>
    Type? GetConfigType(string className);

    /// <summary>
    /// The rows by their ids; an empty dictionary when there is no such table, null while its file is not read yet.
    /// Tables that are held as object forms, such as the collection sets, are asked for by that type.
    /// </summary>
    IDictionary<string, T>? Get<T>();

    /// <summary>Returns a table that is stored under its own key, such as the texts of a language.</summary>
    IDictionary<string, T>? Get<T>(string? key);

    /// <summary>Returns the hash of the table's file, or null if the game does not have the table.</summary>
    string? GetHash<T>();

    /// <summary>Returns a row. A missing one gives the empty row, which <see cref="ConfigsExtensions.IsNull"/> detects.</summary>
    T GetFromDictionary<T>(string? uid);

    /// <summary>The row "default" of a table that needs only one; an empty row when there is none.</summary>
    T TryGetDefaultFromDictionary<T>();

    void Init(ConfigsLoader configsLoader);

    /// <summary>Whether the table has changed, or got other overrides, since the last <see cref="TriggerOnConfigUpdated"/>.</summary>
    bool HasNews<T>();

    /// <summary>Applies pending live overrides, then announces the tables that have changed since the last call.</summary>
    Task TriggerOnConfigUpdated();

    /// <summary>
    /// Enters a file that was read, from any thread. A file that replaces another in a running game is an update: it is
    /// entered on the main thread, gets its overrides and is announced by <see cref="TriggerOnConfigUpdated"/>.
    /// </summary>
    void AddConfig(string name, IConfigResolver resolver, bool isUpdate);

    /// <summary>Takes the backend's settings, each of which may override rows of the table that it names.</summary>
    void UpdateBrainCloudConfigOverrides(IReadOnlyDictionary<string, BCGlobalPropertiesDataEntry>? propertiesDict);
}
