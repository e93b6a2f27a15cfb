using Core.Configs;
using Tilewind.Config.Files;
using Tilewind.Core.Files;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Config.Resolvers;

/// <summary>One configuration file and the tables that were read from it.</summary>
public interface IConfigResolver
{
    /// <summary>The name of the file, under which the configuration also knows its table.</summary>
    string GetName();

    void Init(ConfigManifest manifest);

    /// <summary>Reads the delivered file, or else the one on the device. Without <paramref name="async"/> it blocks.</summary>
    Task Init(
        ConfigManifest manifest, bool async, bool fromServer, IReadOnlyDictionary<string, ConfigVersionInfo?>? configs = null);

    /// <summary>Reads the file from the older reply format, in which files are strings.</summary>
    void Parse(IReadOnlyDictionary<string, object?> result, bool fromServer);

    /// <summary>Reads the file again; its tables are replaced whole.</summary>
    Task Parse(IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, bool async, bool fromServer);

    /// <summary>The rows, or null when they are of another type or not read yet.</summary>
    IDictionary<string, T>? GetConfig<T>();

    /// <summary>The table with these rows, to be changed by live overrides.</summary>
    IOverridableTable? GetOverridableTable(Type configType);

    /// <summary>Adds the types of the rows that the last reading changed.</summary>
    void AddToUpdatedConfigs(ISet<Type> updatedConfigs);

    /// <summary>The kind of dictionary in which the rows are held.</summary>
    Type GetWrapperDictType(Type configType);

    void ChangeFileStorage(IFileStorage fileStorage);

    /// <summary>Registers the resolver under its own name or the given one, replacing any existing entry.</summary>
    void AddConfigResolvers(IDictionary<string, IConfigResolver> configLoaders, string? name);

    void EnsureInit(ConfigManifest configManifest);
}
