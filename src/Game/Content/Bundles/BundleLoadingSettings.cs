/*
 * Builds the locations of a bundle's file: on the server, among the packaged files, in the data
 * folder and under the build path. For a given BundleInfo each ends in the same platform folder
 * and file name, and that name carries the hash, so builds with different hashes don't overwrite
 * each other.
 */
using Engine.Content;
using Engine.Storage;
using Tilewind.Core.Files;

namespace Tilewind.Content.Bundles;

/// <summary>Every name and address under which the file of a bundle can be found.</summary>
public sealed class BundleLoadingSettings(string baseAddress, string buildPath)
{
    public const string FolderName = "Bundles";

    /// <summary>
    /// Drops one trailing slash, since GetRemoteUrl adds its own.
    /// </summary>
    private readonly string _remoteUrl = baseAddress.EndsWith('/') ? baseAddress[..^1] : baseAddress;
    /// <summary>
    /// A path that starts with "jar" is taken as a URL already; other paths get the file scheme.
    /// </summary>
    private readonly string _buildPathUrl =
        buildPath.StartsWith("jar", StringComparison.Ordinal) ? buildPath : "file:///" + buildPath;

    private readonly string _persistentDataPath = GameFolders.Data;

    /// <summary>The folder of the packaged files.</summary>
    public static string StreamingAssetsPath =>
        BuiltInContent.Folder?.Location ?? Path.Combine(GameFolders.Packaged, ContentFolder.FolderName);

    public static string GetFilenameFromBundleInfo(BundleInfo info) =>
        info.Bundlename + IBundleInfoProvider.Separator + info.HashText + IBundleInfoProvider.Extension;

    /// <summary>
    /// With version 12 and the name a/b, the result is the base, then /v12/Android/a/b, then
    /// separator, hash and extension.
    /// </summary>
    public string GetRemoteUrl(BundleInfo info) =>
        $"{_remoteUrl}/v{info.Version}/{BundleConstants.GetPlatformName()}/{GetFilenameFromBundleInfo(info)}";

    public string GetStreamingAssetUrl(BundleInfo info) =>
        InPlatformFolder(StreamingAssetsPath, GetFilenameFromBundleInfo(info));

    public string GetPersistentPath(string fileName) => InPlatformFolder(_persistentDataPath, fileName);

    public string GetPersistentDataUrl(BundleInfo info) => GetPersistentPath(GetFilenameFromBundleInfo(info));

    public string GetPersistentDataUrl(string nameWithHash) => GetPersistentPath(nameWithHash);

    public string GetCachedUrl(BundleInfo info) =>
        Path.Combine(_buildPathUrl, BundleConstants.GetPlatformName(), GetFilenameFromBundleInfo(info));

    private static string InPlatformFolder(string root, string fileName) =>
        FolderPath.Inside(Path.Combine(root, FolderName, BundleConstants.GetPlatformName()), fileName);
}
