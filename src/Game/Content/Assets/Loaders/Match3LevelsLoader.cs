/*
 * Loads level files through the base class, after turning a file path into the name of its
 * folder's entry in the catalogue. Only the lookup uses that name; the file itself is then taken
 * from the bundle by its path.
 */
using Engine.Content;
using Tilewind.Content.Bundles;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Content.Assets.Loaders;

/// <summary>Loads level files. The catalogue lists their folders only.</summary>
public sealed class Match3LevelsLoader(IBundleManager bundleManager, IBundleInfoProvider bundleInfoProvider)
    : BundleAssetLoaderBase(bundleManager, bundleInfoProvider)
{
    private const string LevelSubstring = "levels/";
    private const string BundlePrefix = "levels_";

    public static bool IsLevelAsset(string assetName) =>
        assetName.Contains(LevelHelper.LEVELS_EXT, StringComparison.OrdinalIgnoreCase);

    /// <summary>Returns a level's name in the catalogue, such as "levels_main_1" for "Levels/main_1/level_07_01.M3L".</summary>
    public static string GetLevelAssetName(string assetName)
    {
        // For "content/Levels/event_2/a" the match is at 8, the text from 15 on is "event_2/a",
        // and the result is "levels_event_2".
        int prefix = assetName.IndexOf(LevelSubstring, StringComparison.OrdinalIgnoreCase);
        return prefix < 0 ? assetName : BundlePrefix + assetName[(prefix + LevelSubstring.Length)..].Split('/')[0];
    }

    public override bool CanLoad<T>(string assetName) => typeof(T) == typeof(TextAsset) && IsLevelAsset(assetName);

    protected override string ResolveBundleName(string assetName) => GetLevelAssetName(assetName);
}
