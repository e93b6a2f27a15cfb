/*
 * Writes three tables for either the local or the remote bundles: asset to bundle, bundle to
 * version, hash and dependencies, and sprite to atlas. The hashes come from the names of the
 * bundle files in the output folder, so those files must be written before Settings is read or Run
 * is called. Rows are gathered in ordinally sorted dictionaries, which keeps their order stable
 * and reveals names that are used twice.
 */
using Engine.Content;
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>Writes the tables that lead from an asset to its bundle, and from a sprite to its atlas.</summary>
public sealed class CatalogueStep(ContentFolders folders, bool isLocal, IReadOnlyList<PlannedBundle> bundles) : BuildStep
{
    public override string Name => isLocal ? "local-bundles" : "remote-bundles";

    /// <summary>
    /// Only the files that are read here. Changes in other bundled files show up through the hashes
    /// in Settings.
    /// </summary>
    public override IReadOnlyCollection<string> Inputs =>
    [
        Path.Combine(folders.Source, BundlePlan.FileName),
        .. bundles.SelectMany(bundle => bundle.Files).Where(IsAtlasIndex),
    ];

    /// <summary>
    /// For each bundle its hash, followed by its asset names.
    /// </summary>
    public override string Settings =>
        string.Join('\n', bundles.SelectMany(bundle => bundle.AssetNames(folders).Prepend(HashOf(bundle))));

    public override void Run(StepOutput output)
    {
        string prefix = isLocal ? ConfigFile.LocalPrefix : ConfigFile.Prefix;
        var index = new BundleIndexConfigDictT { Values = IndexAssets() };
        var infos = new BundleInfoConfigDictT { Values = bundles.Select(Describe).ToList() };
        var sprites = new SpriteToAtlasConfigDictT { Values = IndexSprites() };
        ConfigFile.Write(output, prefix + nameof(BundleIndexConfig), index.SerializeToBinary());
        ConfigFile.Write(output, prefix + nameof(BundleInfoConfig), infos.SerializeToBinary());
        ConfigFile.Write(output, prefix + nameof(SpriteToAtlasConfig), sprites.SerializeToBinary());
    }

    private List<BundleIndexConfigT> IndexAssets()
    {
        var rows = new SortedDictionary<string, BundleIndexConfigT>(StringComparer.Ordinal);
        foreach (var bundle in bundles)
        {
            foreach (var name in bundle.AssetNames(folders))
            {
                // Names must be unique within this catalogue, as a name can lead to only one
                // bundle.
                if (rows.TryGetValue(name, out var other) && other.Bundlename != bundle.Name)
                    throw Mistake($"{name} lies in two bundles: {other.Bundlename} and {bundle.Name}");

                rows[name] = new BundleIndexConfigT { Uid = name, Bundlename = bundle.Name, BundleType = bundle.Row.Type };
            }
        }
        return rows.Values.ToList();
    }

    private List<SpriteToAtlasConfigT> IndexSprites()
    {
        var rows = new SortedDictionary<string, SpriteToAtlasConfigT>(StringComparer.Ordinal);
        foreach (var file in bundles.SelectMany(bundle => bundle.Files).Where(IsAtlasIndex))
        {
            // Can't be null: the filter above kept only files for which the same call gives an
            // atlas.
            string atlas = ContentPaths.AtlasOfIndex(folders.PathInBundle(file))!;
            foreach (var picture in AtlasIndex.Read(File.ReadAllText(file)).Pictures.Keys)
            {
                // Keys are in lower case, so two pictures that differ only in case also collide.
                string name = picture.ToLowerInvariant();
                if (!rows.TryAdd(name, new SpriteToAtlasConfigT { Uid = name, Atlas = atlas }))
                    throw Mistake($"There are two pictures {picture}: in {rows[name].Atlas} and in {atlas}");
            }
        }
        AddSheets(rows);
        return rows.Values.ToList();
    }

    /// <summary>Pictures that only differ in a number are also asked for together, by what their names have in common.</summary>
    private static void AddSheets(SortedDictionary<string, SpriteToAtlasConfigT> rows)
    {
        // Loops over a copy, because adding to the dictionary would break its enumeration.
        foreach (var (name, row) in rows.ToList())
        {
            // With "walk0" and "walk1" present, "walk" is added and leads to the atlas of "walk0".
            // A picture named just "0" gives no sheet, and TryAdd leaves a real picture of the
            // sheet's name in place.
            string sheet = name[..^1];
            if (name.EndsWith('0') && sheet.Length > 0 && rows.ContainsKey(sheet + "1"))
                rows.TryAdd(sheet, new SpriteToAtlasConfigT { Uid = sheet, Atlas = row.Atlas });
        }
    }

    private BundleInfoConfigT Describe(PlannedBundle bundle) => new()
    {
        Uid = bundle.Name,
        Version = bundle.Row.Version,
        Dependencies = bundle.Row.Dependencies,
        Hash = HashOf(bundle),
        BundleType = bundle.Row.Type,
    };

    private string HashOf(PlannedBundle bundle) => bundle.FindHash(folders);

    private bool IsAtlasIndex(string file) => ContentPaths.AtlasOfIndex(folders.PathInBundle(file)) != null;

    private ContentException Mistake(string message) => new(Path.Combine(folders.Source, BundlePlan.FileName), message);
}
