/*
 * Assigns each built asset and each template to one bundle, following the rows of a JSON file in
 * the source folder. Read is the only way to get a plan: for each path, FindBundle asks FindRow
 * for the best row, creates the bundle on first use and returns it to be filled. CheckDependencies
 * comes last, because it can only judge once all bundles exist.
 */
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>Distributes all built content among the bundles of <c>bundles.json</c>.</summary>
public sealed class BundlePlan
{
    public const string FileName = "bundles.json";

    private readonly SortedDictionary<string, PlannedBundle> _bundles = new(StringComparer.Ordinal);

    private BundlePlan()
    {
    }

    public IReadOnlyCollection<PlannedBundle> Bundles => _bundles.Values;

    public static BundlePlan Read(ContentFolders folders)
    {
        var plan = new BundlePlan();
        // Without the file the plan stays empty, so no bundle is made and nothing is refused.
        string file = Path.Combine(folders.Source, FileName);
        if (!File.Exists(file))
            return plan;

        var rows = ContentJson.Read<List<BundleRow>>(file);
        foreach (var asset in folders.BuiltAssets("", "*.*"))
            plan.FindBundle(rows, folders.PathInBundle(asset), file).Files.Add(asset);

        foreach (var path in folders.Templates)
            plan.FindBundle(rows, path, file).Templates.Add(path[ContentPaths.Templates.Length..]);

        plan.CheckDependencies(file);
        return plan;
    }

    private static (BundleRow Row, string Name)? FindRow(List<BundleRow> rows, string path)
    {
        (BundleRow Row, string Name)? best = null;
        int bestLength = -1;
        foreach (var row in rows)
        {
            foreach (var beginning in row.Content)
            {
                // Strictly longer, so of two equally long matches the first in the file wins. The
                // length counts the star.
                if (beginning.Length > bestLength && Match(beginning, path) is { } star)
                {
                    best = (row, row.Name.Replace("*", star));
                    bestLength = beginning.Length;
                }
            }
        }
        return best;
    }

    /// <summary>
    /// Returns the text that the wildcard matches (empty without a wildcard), or null if the path does not match.
    /// </summary>
    private static string? Match(string beginning, string path)
    {
        int star = beginning.IndexOf('*');
        if (star < 0)
            return path.StartsWith(beginning, StringComparison.Ordinal) ? "" : null;

        string rest = beginning[(star + 1)..];
        if (!path.StartsWith(beginning[..star], StringComparison.Ordinal))
            return null;

        int end = path.IndexOf(rest, star, StringComparison.Ordinal);
        return end > star && !path.AsSpan(star..end).Contains('/') ? path[star..end] : null;
    }

    private PlannedBundle FindBundle(List<BundleRow> rows, string path, string file)
    {
        var (row, name) = FindRow(rows, path) ?? throw new ContentException(file, $"No bundle takes {path}");
        // Rows that yield the same name share one bundle, which keeps the row that created it.
        if (!_bundles.TryGetValue(name, out var bundle))
            _bundles.Add(name, bundle = new PlannedBundle(name, row));
        return bundle;
    }

    private void CheckDependencies(string file)
    {
        foreach (var bundle in _bundles.Values)
        {
            foreach (var dependency in bundle.Row.Dependencies)
            {
                // A bundle exists only if some content went into it, so depending on a row that
                // took nothing also fails.
                if (!_bundles.ContainsKey(dependency))
                    throw new ContentException(file, $"Bundle {bundle.Name} depends on {dependency}, which does not exist");
            }
        }
    }
}
