using Core.Configs;
using Tilewind.Config.Resolvers;

namespace Tilewind.Desktop;

/// <summary>
/// Calls the code that reads configuration tables. Rows are structs, so each table has its own copy of that code, and the
/// precompiler makes a copy only if something calls it directly. The game calls it through interfaces.
/// </summary>
internal static class TableWarmUp
{
    public static void Run() => GroupedTables.Visit(default, new Rehearsal());

    private readonly struct Rehearsal() : ITableVisitor
    {
        private readonly Config.Config _config = new();
        private readonly FlatBufferGroupedConfigResolver _resolver = new();

        /// <summary>Uses an empty table that nothing else refers to, since the game's own tables are not thread-safe.</summary>
        void ITableVisitor.Visit<TRow, TRowT, TDict>(ConfigWrapper<TRow, TRowT, TDict> table)
        {
            _config.Get<TRow>();
            _config.GetFromDictionary<TRow>("");
            _config.TryGetDefaultFromDictionary<TRow>();
            _resolver.GetConfig<TRow>();
            table[""] = default;
            table.ContainsKey("");
            table.TryGetValue("", out _);
            _ = table.Values;
        }
    }
}
