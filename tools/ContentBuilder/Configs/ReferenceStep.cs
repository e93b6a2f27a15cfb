/*
 * Collects the uids that exist for each row type and then looks for names that are not among them.
 * The known uids come from the source rows and, through AddBuilt, from the built tables. FindNames
 * walks each row by reflection and yields the properties marked with RowOfAttribute, together with
 * the type they point to. Rows from source files are reported through their RowFile; levels come
 * from a built table, so FindInLevels searches their source text for the line.
 */
using System.Collections;
using System.Reflection;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses rows that name a text, picture, level or other row which does not exist.</summary>
public sealed class ReferenceStep(
    IReadOnlyCollection<string> rowFiles,
    IReadOnlyCollection<string> levelFiles,
    IReadOnlyCollection<string> builtFiles) : BuildStep
{
    /// <summary>The built tables whose rows others name.</summary>
    public static readonly string[] NamedFiles =
        ["FBLocalSpriteToAtlasConfig", "FBProgressionLevelConfig", "FBSpriteToAtlasConfig", "FBTextConfig-EN"];

    public override string Name => "config-references";

    public override IReadOnlyCollection<string> Inputs => [.. rowFiles, .. levelFiles, .. builtFiles];

    public override void Run(StepOutput output)
    {
        var files = rowFiles.Select(RowFile.Read).ToList();
        var levels = new List<ProgressionLevelConfigT>();
        // Uids are compared without regard to case. Each row type may come from only one file,
        // because ToDictionary throws on a second.
        var known = files.ToDictionary(file => file.RowType, file => file.Rows.Keys.ToHashSet(StringComparer.OrdinalIgnoreCase));
        // The sets must be complete before the queries below run, which happens at ToList.
        foreach (var file in builtFiles)
            AddBuilt(known, levels, file);

        var inRows =
            from file in files
            from row in file.Rows
            from name in FindNames(row.Value)
            where IsMissing(known, name)
            select file.Mistake(row.Key, name.Uid, Describe(row.Key, name));

        var inLevels =
            from level in levels
            from name in FindNames(level)
            where IsMissing(known, name)
            select FindInLevels(name.Uid, Describe(level.Uid!, name));

        var mistakes = inRows.Concat(inLevels).ToList();
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    /// <summary>
    /// A type for which no set was collected gives null, and null != true holds, so a name of that
    /// type counts as missing too.
    /// </summary>
    private static bool IsMissing(Dictionary<Type, HashSet<string>> known, (Type RowType, string Uid) name) =>
        known.GetValueOrDefault(name.RowType)?.Contains(name.Uid) != true;

    private static string Describe(string row, (Type RowType, string Uid) name) =>
        $"{row} names '{name.Uid}', which is not in {name.RowType.Name}";

    /// <summary>
    /// The branch is chosen by the name without its hash. Both sprite tables reach the default
    /// branch and share one set, so a sprite may be in either. A new entry in NamedFiles that holds
    /// other rows needs its own case, or it would be read as sprites.
    /// </summary>
    private static void AddBuilt(Dictionary<Type, HashSet<string>> known, List<ProgressionLevelConfigT> levels, string file)
    {
        byte[] content = File.ReadAllBytes(file);
        var (name, _) = ConfigFile.SplitName(file);
        switch (name)
        {
            case "FBProgressionLevelConfig":
                levels.AddRange(ProgressionLevelConfigDictT.DeserializeFromBinary(content).Values!);
                Add(known, typeof(ProgressionLevelConfig), levels.Select(row => row.Uid));
                break;
            case "FBTextConfig-EN":
                Add(known, typeof(TextConfig), TextConfigDictT.DeserializeFromBinary(content).Values!.Select(row => row.Uid));
                break;
            default:
                var sprites = SpriteToAtlasConfigDictT.DeserializeFromBinary(content).Values!;
                Add(known, typeof(SpriteToAtlasConfig), sprites.Select(row => row.Uid));
                break;
        }
    }

    /// <summary>
    /// Adds to an existing set instead of replacing it, which lets several tables supply uids for
    /// one row type.
    /// </summary>
    private static void Add(Dictionary<Type, HashSet<string>> known, Type rowType, IEnumerable<string?> uids)
    {
        if (!known.TryGetValue(rowType, out var all))
            known[rowType] = all = new HashSet<string>(StringComparer.OrdinalIgnoreCase);

        all.UnionWith(uids!);
    }

    /// <summary>All names in a row and in the tables inside it.</summary>
    private static IEnumerable<(Type RowType, string Uid)> FindNames(object form)
    {
        foreach (var property in form.GetType().GetProperties())
        {
            object? value = property.GetValue(form);
            // A string is itself a sequence of characters, so it is wrapped as one value; real
            // lists are walked item by item.
            var values = value is string or null or not IEnumerable ? [value] : ((IEnumerable)value).Cast<object?>();
            Type? target = property.GetCustomAttribute<RowOfAttribute>()?.RowType;
            foreach (var single in values)
            {
                // An empty string names nothing. Strings without the attribute are passed over,
                // numbers and other value types end the walk, and any other object is searched as
                // a nested table.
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

    /// <summary>Returns an error at the first line of a level that contains the name.</summary>
    private ContentException FindInLevels(string uid, string message)
    {
        // The first file in list order that contains the name wins. The search here respects case
        // while the check does not, so a name may be found nowhere; the error then points to the
        // first file without a line.
        foreach (string file in levelFiles)
        {
            int line = Array.FindIndex(File.ReadAllLines(file), line => line.Contains(uid, StringComparison.Ordinal));
            if (line >= 0)
                return new ContentException(file, message, line + 1);
        }

        return new ContentException(levelFiles.First(), message);
    }
}
