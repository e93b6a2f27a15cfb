/*
 * Builds a Config from rows written in a test, with no manifest, loader or disk. Table packs the
 * rows and keeps them by Uid in a FixedTable, and Of adds such tables to a new Config under their
 * names.
 */
using Core.Configs;
using FBConfig;
using Tilewind.Config;
using Tilewind.Config.Files;
using Tilewind.Config.Resolvers;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Tables;

namespace Tilewind.Tests.Config;

/// <summary>A configuration of a few rows that a test writes down, without files.</summary>
internal static class ConfigTables
{
    public static Tilewind.Config.Config Of(params IConfigResolver[] tables)
    {
        Tilewind.Config.Config config = new();
        foreach (IConfigResolver table in tables)
            config.AddConfig(table.GetName(), table, isUpdate: false);

        return config;
    }

    /// <summary>
    /// Two rows with the same Uid make ToDictionary throw, so a slip in a test shows at once.
    /// </summary>
    public static IConfigResolver Table<TRow, TRowT>(params TRowT[] rows)
        where TRow : struct, IConfigTable, IFlatbufferConfig<TRowT>
        where TRowT : class =>
        new FixedTable<TRow>(rows.Select(RowForm.Pack<TRow, TRowT>).ToDictionary(row => row.Uid));

    private sealed class FixedTable<TRow>(Dictionary<string, TRow> rows) : ConfigResolverBase<TRow>(ConfigUtils.GetKey<TRow>())
    {
        /// <summary>
        /// The cast gives null unless T is the row type of this table, since a dictionary of one
        /// struct is never a dictionary of another.
        /// </summary>
        public override IDictionary<string, T>? GetConfig<T>() => rows as IDictionary<string, T>;

        /// <summary>
        /// Null offers nothing to override, so these rows stay as the test wrote them.
        /// </summary>
        public override IOverridableTable? GetOverridableTable(Type configType) => null;

        public override Type GetWrapperDictType(Type configType) => rows.GetType();

        /// <summary>
        /// The rows exist from the start. This and the methods below throw, so a test that takes a
        /// loading path by mistake fails loudly.
        /// </summary>
        public override void Init(ConfigManifest manifest) => throw new NotSupportedException();

        public override void EnsureInit(ConfigManifest configManifest) => throw new NotSupportedException();

        public override void Parse(IReadOnlyDictionary<string, object?> result, bool fromServer) =>
            throw new NotSupportedException();

        public override Task Parse(IReadOnlyDictionary<string, ConfigVersionInfo?>? configs, bool async, bool fromServer) =>
            throw new NotSupportedException();
    }
}
