using System.Reflection;
using System.Runtime.CompilerServices;
using Core.Configs;
using Tilewind.Config;
using Tilewind.Config.Resolvers;

namespace Tilewind.Desktop;

/// <summary>
/// Compiles the code that reads configuration tables. Rows are structs, so each table has its own copy of that code, which the
/// precompiler misses.
/// </summary>
internal static class TableWarmUp
{
    private const BindingFlags OwnMethods =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Run()
    {
        MethodInfo rehearse = typeof(TableWarmUp).GetMethod(nameof(Rehearse), BindingFlags.Static | BindingFlags.NonPublic)!;
        MethodInfo[] lookUps = Array.FindAll(typeof(Config.Config).GetMethods(), IsLookUp);
        foreach ((Type row, GroupedTable table) in GroupedTables.Open(default))
        {
            PrepareWrapper(table.GetType().BaseType!);
            rehearse.MakeGenericMethod(row).Invoke(null, [table]);
            foreach (MethodInfo lookUp in lookUps)
                RuntimeHelpers.PrepareMethod(lookUp.MakeGenericMethod(row).MethodHandle, [row.TypeHandle]);
        }
    }

    private static bool IsLookUp(MethodInfo method) =>
        method.Name is nameof(IConfig.Get) or nameof(IConfig.TryGetDefaultFromDictionary);

    private static void PrepareWrapper(Type wrapper)
    {
        RuntimeTypeHandle[] arguments = Array.ConvertAll(wrapper.GenericTypeArguments, static each => each.TypeHandle);
        foreach (MethodInfo method in wrapper.GetMethods(OwnMethods))
        {
            if (method is { IsAbstract: false, ContainsGenericParameters: false })
                RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
        }
    }

    /// <summary>Uses an empty table that nothing else refers to, since the game's own tables are not thread-safe.</summary>
    private static void Rehearse<TRow>(IDictionary<string, TRow> table)
        where TRow : struct
    {
        new FlatBufferGroupedConfigResolver().GetConfig<TRow>();
        table[""] = default;
        table.TryGetValue("", out _);
        _ = table.Values;
    }
}
