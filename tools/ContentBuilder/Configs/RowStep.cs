/*
 * Turns each JSON row file into a binary table. MakeTable and Pack work by reflection, since the
 * type of the table is known only from the file. A grouped table is put into one shared
 * FlatbufferConfigT row, which is written after the loop, and any other table gets its own file at
 * once.
 */
using System.Collections;
using Engine.Content;
using FBConfig;
using Tilewind.Config;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Packs the JSON rows into the binary files that the game reads.</summary>
public sealed class RowStep(IReadOnlyCollection<string> files) : BuildStep
{
    private const string OnlyRow = "default";

    public override string Name => "config-rows";

    public override IReadOnlyCollection<string> Inputs => files;

    public override void Run(StepOutput output)
    {
        var grouped = new FlatbufferConfigT { Uid = OnlyRow };
        foreach (var file in files.Select(RowFile.Read))
        {
            object table = MakeTable(file);
            // Packed while Hash is still unset, so the hash set below depends on the rows and not
            // on itself.
            byte[] content = Pack(table);
            if (!file.IsGrouped)
            {
                ConfigFile.Write(output, ConfigUtils.GetKey(file.RowType), content);
                continue;
            }

            // By this the game sees which tables of a new file are different.
            table.GetType().GetProperty(nameof(TextConfigDictT.Hash))!.SetValue(table, ContentHash.Compute(content));
            // The shared row has a property for each grouped table, found by its type. Single
            // throws if none or several fit.
            typeof(FlatbufferConfigT).GetProperties()
                .Single(property => property.PropertyType == table.GetType())
                .SetValue(grouped, table);
        }

        var root = new FlatbufferConfigDictT { Values = [grouped] };
        ConfigFile.Write(output, ConfigUtils.GetKey<FlatbufferConfig>(), root.SerializeToBinary());
    }

    /// <summary>
    /// Rows go in as RowFile sorted them. That order must be kept, because the game looks rows up
    /// by it.
    /// </summary>
    private static object MakeTable(RowFile file)
    {
        object table = Activator.CreateInstance(ConfigTypeRegistry.All[file.RowType.Name + "DictT"])!;
        var values = table.GetType().GetProperty(nameof(TextConfigDictT.Values))!;
        var rows = (IList)Activator.CreateInstance(values.PropertyType)!;
        foreach (var row in file.Rows.Values)
            rows.Add(row);

        values.SetValue(table, rows);
        return table;
    }

    private static byte[] Pack(object table) =>
        (byte[])table.GetType().GetMethod(nameof(TextConfigDictT.SerializeToBinary))!.Invoke(table, [])!;
}
