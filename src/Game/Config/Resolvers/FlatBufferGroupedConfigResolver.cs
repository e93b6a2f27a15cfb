/*
 * Serves many tables from one file, finding each by the key of its row type. A reading opens the
 * tables, compares their hashes with those of the current group, and then publishes the new group
 * together with the set of changed row types. GetConfig and its relatives search the published
 * group, and AddToUpdatedConfigs hands out the set.
 */
using Core.Configs;
using FBConfig;
using Tilewind.Core.Extensions;

namespace Tilewind.Config.Resolvers;

/// <summary>The file that holds most tables together. Each table counts as changed only when its own hash does.</summary>
public sealed class FlatBufferGroupedConfigResolver(string name)
    : FlatBufferConfigResolverBase<FlatbufferConfigDict, FlatbufferConfig>(name)
{
    private const string OnlyRow = "default";

    private volatile Dictionary<string, GroupedTable>? _config;
    private volatile HashSet<Type> _updatedConfigs = [];

    public FlatBufferGroupedConfigResolver()
        : this(ConfigUtils.GetKey<FlatbufferConfig>())
    {
    }

    public override IDictionary<string, T>? GetConfig<T>() => Find(ConfigUtils.GetKey<T>()) as IDictionary<string, T>;

    public override IOverridableTable? GetOverridableTable(Type configType) =>
        Find(ConfigUtils.GetKey(configType)) as IOverridableTable;

    public override Type GetWrapperDictType(Type configType) =>
        Find(ConfigUtils.GetKey(configType))?.GetType() ?? typeof(Dictionary<string, object>);

    public override void AddToUpdatedConfigs(ISet<Type> updatedConfigs) => updatedConfigs.AddRange(_updatedConfigs);

    /// <summary>
    /// Registers the names of the tables known at this moment, so before the first reading only the
    /// group's own name is added.
    /// </summary>
    public override void AddConfigResolvers(IDictionary<string, IConfigResolver> configLoaders, string? name)
    {
        base.AddConfigResolvers(configLoaders, name);
        foreach (string table in _config?.Keys.AsEnumerable() ?? [])
            configLoaders[table] = this;
    }

    protected override void CreateConfig(FlatbufferConfigDict? configParse)
    {
        long start = GameLoop.Current.Clock.GetTimestamp();
        Dictionary<string, GroupedTable> tables = [];
        HashSet<Type> changed = [];
        // Without a file or without this row, both collections stay empty and the group is
        // published with no tables.
        if (configParse?.ValuesByKey(OnlyRow) is { } file)
        {
            foreach ((Type row, GroupedTable table) in GroupedTables.Open(file))
                AddConfigToGroup(tables, changed, table, row);
        }

        // Assigned only after the loop, because AddConfigToGroup still compares against the old
        // group through Find.
        _updatedConfigs = changed;
        _config = tables;
        TimeSpan time = GameLoop.Current.Clock.GetElapsedTime(start);
        EngineLog.Info($"#### CreateConfig {(int)time.TotalMilliseconds}ms ({time.Ticks} ticks)");
    }

    /// <summary>
    /// Clears the set, so that the changes of an earlier reading are not reported a second time.
    /// </summary>
    protected override void KeepConfig() => _updatedConfigs = [];

    /// <summary>Also adds the row type to <paramref name="changed"/> unless the current group has the same table.</summary>
    private void AddConfigToGroup(Dictionary<string, GroupedTable> group, HashSet<Type> changed, GroupedTable table, Type row)
    {
        string key = ConfigUtils.GetKey(row);
        // On the first reading Find gives null, so a table with a hash counts as changed. Later, a
        // table whose old and new hash are both "a1" is left out, while "a1" against "b2" is
        // added.
        if (Find(key)?.Hash != table.Hash)
            changed.Add(row);
        group[key] = table;
    }

    private GroupedTable? Find(string key) => _config?.GetValueOrDefault(key);
}
