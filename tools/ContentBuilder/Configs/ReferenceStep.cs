using System.Collections;
using System.Reflection;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses rows that name a text, picture, level or other row which does not exist.</summary>
public sealed class ReferenceStep(IReadOnlyCollection<string> rowFiles, IReadOnlyCollection<string> builtFiles) : BuildStep
{
    /// <summary>The built tables whose rows others name.</summary>
    public static readonly string[] NamedFiles =
        ["FBLocalSpriteToAtlasConfig", "FBProgressionLevelConfig", "FBSpriteToAtlasConfig", "FBTextConfig-EN"];

    public override string Name => "config-references";

    public override IReadOnlyCollection<string> Inputs => [.. rowFiles, .. builtFiles];

    public override void Run(StepOutput output)
    {
        var files = rowFiles.Select(RowFile.Read).ToList();
        var known = files.ToDictionary(file => file.RowType, file => file.Rows.Keys.ToHashSet(StringComparer.OrdinalIgnoreCase));
        foreach (var file in builtFiles)
            AddBuilt(known, file);

        var mistakes =
            from file in files
            from row in file.Rows
            from name in FindNames(row.Value)
            where known.GetValueOrDefault(name.RowType)?.Contains(name.Uid) != true
            select file.Mistake(row.Key, name.Uid, $"{row.Key} names '{name.Uid}', which is not in {name.RowType.Name}");

        var all = mistakes.ToList();
        if (all.Count > 0)
            throw new AggregateException(all);
    }

    private static void AddBuilt(Dictionary<Type, HashSet<string>> known, string file)
    {
        byte[] content = File.ReadAllBytes(file);
        var (name, _) = ConfigFile.SplitName(file);
        (Type RowType, IEnumerable<string?> Uids) table = name switch
        {
            "FBProgressionLevelConfig" =>
                (typeof(ProgressionLevelConfig), ProgressionLevelConfigDictT.DeserializeFromBinary(content).Values!.Select(row => row.Uid)),
            "FBTextConfig-EN" => (typeof(TextConfig), TextConfigDictT.DeserializeFromBinary(content).Values!.Select(row => row.Uid)),
            _ => (typeof(SpriteToAtlasConfig), SpriteToAtlasConfigDictT.DeserializeFromBinary(content).Values!.Select(row => row.Uid)),
        };

        if (!known.TryGetValue(table.RowType, out var uids))
            known[table.RowType] = uids = new HashSet<string>(StringComparer.OrdinalIgnoreCase);

        uids.UnionWith(table.Uids!);
    }

    /// <summary>All names in a row and in the tables inside it.</summary>
    private static IEnumerable<(Type RowType, string Uid)> FindNames(object form)
    {
        foreach (var property in form.GetType().GetProperties())
        {
            object? value = property.GetValue(form);
            var values = value is string or null or not IEnumerable ? [value] : ((IEnumerable)value).Cast<object?>();
            Type? target = property.GetCustomAttribute<RowOfAttribute>()?.RowType;
            foreach (var single in values)
            {
                if (single is string { Length: > 0 } uid && target != null)
                    yield return (target, uid);
                else if (single is not (null or string or ValueType))
                {
                    foreach (var name in FindNames(single))
                        yield return name;
                }
            }
        }
    }
}
