/*
 * Supplies the defaults that resolvers share, while subclasses provide the reading, the parsing
 * and the lookup of tables. The defaults suit a resolver with a single table: it registers under
 * one name and reports the one row type T as updated. A resolver that holds several tables has to
 * override both AddConfigResolvers and AddToUpdatedConfigs.
 */
using Core.Configs;
using Tilewind.Config.Files;
using Tilewind.Core.Files;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Config.Resolvers;

/// <summary>Base class for resolvers, each of which has a name and one row type.</summary>
public abstract class ConfigResolverBase<T>(string name) : IConfigResolver
{
    protected string Name { get; } = name;

    public virtual string GetName() => Name;

    public abstract void Init(ConfigManifest manifest);

    public abstract void EnsureInit(ConfigManifest configManifest);

    /// <summary>
    /// Ignores everything but the manifest and is complete on return, so a resolver that reads its
    /// file during initialisation must override it.
    /// </summary>
    public virtual Task Init(
        ConfigManifest manifest, bool async, bool fromServer, IReadOnlyDictionary<string, ConfigVersionInfo?>? configs = null)
    {
        Init(manifest);
        return Task.CompletedTask;
    }

    public abstract void Parse(IReadOnlyDictionary<string, object?> result, bool fromServer);

    public abstract Task Parse(IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, bool async, bool fromServer);

    public abstract IDictionary<string, TRow>? GetConfig<TRow>();

    public abstract IOverridableTable? GetOverridableTable(Type configType);

    /// <summary>
    /// Reports T on each call, without checking whether the last reading changed anything.
    /// </summary>
    public virtual void AddToUpdatedConfigs(ISet<Type> updatedConfigs) => updatedConfigs.Add(typeof(T));

    public virtual void ChangeFileStorage(IFileStorage fileStorage)
    {
    }

    public virtual void AddConfigResolvers(IDictionary<string, IConfigResolver> configLoaders, string? name) =>
        configLoaders[name ?? GetName()] = this;

    public abstract Type GetWrapperDictType(Type configType);
}
