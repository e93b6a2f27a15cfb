/*
 * Finds a bundle's build by bundle name or by asset name, from packaged tables given at
 * construction and downloaded tables that SetRemoteConfigs supplies later. GetBundleFromAsset maps
 * the asset to a bundle name and passes it to GetBundleInfo, which has FindRow choose between the
 * two catalogues and remembers the result. Asset names are looked up in lower case, bundle names
 * exactly as given.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;

namespace Tilewind.Content.Bundles;

/// <summary>The catalogue of packaged bundles, overlaid with that of the downloaded ones.</summary>
public sealed class CachedBundleInfoProvider : IBundleInfoProvider
{
    /// <summary>
    /// Results of GetBundleInfo by bundle name; an entry must go whenever a change could make
    /// FindRow choose another row.
    /// </summary>
    private readonly Dictionary<string, BundleInfo> _configByBundle = [];
    /// <summary>
    /// Bundles held to their packaged row until SetRemoteConfigs runs again.
    /// </summary>
    private readonly HashSet<string> _packagedOnly = [];
    private readonly IDictionary<string, BundleIndexConfig> _localBundleIndexConfig;
    private readonly IDictionary<string, BundleInfoConfig> _localBundleInfoConfig;
    private IDictionary<string, BundleIndexConfig>? _remoteBundleIndexConfig;
    private IDictionary<string, BundleInfoConfig>? _remoteBundleInfoConfig;

    public CachedBundleInfoProvider(
        IDictionary<string, BundleIndexConfig>? bundleIndex, IDictionary<string, BundleInfoConfig>? bundleInfo)
    {
        _localBundleIndexConfig = bundleIndex ?? new Dictionary<string, BundleIndexConfig>();
        _localBundleInfoConfig = bundleInfo ?? new Dictionary<string, BundleInfoConfig>();
        if (_localBundleIndexConfig.Count == 0)
            QzvDebug.LogError(LogCat.AssetBundle, "[CachedBundleInfoProvider] No local bundle index configs found");

        if (_localBundleInfoConfig.Count == 0)
            QzvDebug.LogError(LogCat.AssetBundle, "[CachedBundleInfoProvider] No local bundle info configs found");
    }

    /// <summary>
    /// Runs lazily over both catalogues; Union yields a name found in both only once.
    /// </summary>
    public IEnumerable<string> GetBundleNamesFor(Predicate<string> isWanted)
    {
        foreach (string name in _localBundleInfoConfig.Keys.Union(_remoteBundleInfoConfig?.Keys ?? []))
        {
            if (isWanted(name))
                yield return name;
        }
    }

    public BundleInfo? GetBundleInfo(string bundleName)
    {
        if (_configByBundle.TryGetValue(bundleName, out BundleInfo? known))
            return known;

        // A miss is not remembered, so each later call searches and logs again.
        if (FindRow(bundleName) is not { } row)
        {
            QzvDebug.LogError(LogCat.AssetBundle, $"[CacheBundleInfoProvider] Can't find bundle info with name {bundleName}");
            return null;
        }

        // A hash that is not 32 hex digits leaves Guid.Empty, and the bundle is still returned.
        _ = Guid.TryParseExact(row.Hash, "N", out Guid hash);
        return _configByBundle[bundleName] = new BundleInfo
        {
            Bundlename = bundleName,
            Version = (uint)row.Version,
            Dependencies = FlatBufferHelper.ToList(i => row.Dependencies(i) ?? "", row.DependenciesLength),
            Hash = hash,
            BundleType = row.BundleType,
            HasPackagedCopy = row.BundleType == BundleInfo.BundleTypeRemote
                && _localBundleInfoConfig.TryGetValue(bundleName, out BundleInfoConfig packaged)
                && packaged.BundleType == BundleInfo.BundleTypeLocal,
        };
    }

    /// <summary>
    /// FindRow skips the downloaded row from now on, and dropping the remembered info makes the
    /// next GetBundleInfo choose afresh. Without a packaged row that call returns null.
    /// </summary>
    public void UsePackagedCopy(string bundleName)
    {
        _packagedOnly.Add(bundleName);
        _configByBundle.Remove(bundleName);
    }

    public BundleInfo? GetBundleFromAsset(string assetName, bool logError)
    {
        string key = assetName.ToLowerInvariant();
        // The downloaded index wins only where its row is of the remote type; otherwise the
        // packaged index decides.
        string? bundleName = FindRemoteBundleName(key)
            ?? (_localBundleIndexConfig.TryGetValue(key, out BundleIndexConfig row) ? row.Bundlename : null);
        // GetBundleInfo logs its own error for an unknown bundle, even when logError is false.
        if (bundleName is not null && GetBundleInfo(bundleName) is { } info)
            return info;

        if (logError)
            QzvDebug.LogError(LogCat.AssetBundle, $"[CachedBundleInfoProvider] Could not find bundle for asset: {assetName}");

        return null;
    }

    public bool ContainsAssetName(string assetName)
    {
        string key = assetName.ToLowerInvariant();
        return _localBundleIndexConfig.ContainsKey(key) || _remoteBundleIndexConfig?.ContainsKey(key) == true;
    }

    public void SetRemoteConfigs(
        IDictionary<string, BundleIndexConfig>? bundleIndex, IDictionary<string, BundleInfoConfig>? bundleInfo)
    {
        _remoteBundleIndexConfig = bundleIndex;
        _remoteBundleInfoConfig = bundleInfo;
        // Both depend on the catalogue just replaced: remembered infos could describe a build it
        // no longer lists, and bundles held to their package may use a downloaded row again.
        _packagedOnly.Clear();
        _configByBundle.Clear();
    }

    public bool IsBundleUsed(string bundleFilePath)
    {
        // Without the downloaded catalogue, every downloaded file would count as unused.
        if (_remoteBundleInfoConfig is null)
            throw new InvalidOperationException("The downloaded catalogue is not there yet");

        string name = Path.GetFileName(bundleFilePath);
        if (name.EndsWith(IBundleInfoProvider.Extension, StringComparison.Ordinal))
            name = name[..^IBundleInfoProvider.Extension.Length];

        // Searches from the end, because the hash comes last; a separator inside the bundle's own
        // name is kept.
        int hash = name.LastIndexOf(IBundleInfoProvider.Separator, StringComparison.Ordinal);
        if (hash > 0)
            name = name[..hash];

        // A bundle's name can contain folders, so compare the last part only.
        return !_localBundleInfoConfig.Keys.Concat(_remoteBundleInfoConfig.Keys).Any(bundle => Path.GetFileName(bundle) == name);
    }

    private string? FindRemoteBundleName(string key) =>
        _remoteBundleIndexConfig?.TryGetValue(
            key, out BundleIndexConfig row) == true && row.BundleType == BundleInfo.BundleTypeRemote
            ? row.Bundlename
            : null;

    /// <summary>A downloaded row that only repeats the packaged build leaves the bundle to load from the package.</summary>
    private BundleInfoConfig? FindRow(string bundleName)
    {
        BundleInfoConfig? local = _localBundleInfoConfig.TryGetValue(bundleName, out BundleInfoConfig packaged) ? packaged : null;
        if (_packagedOnly.Contains(bundleName)
            || _remoteBundleInfoConfig?.TryGetValue(bundleName, out BundleInfoConfig remote) != true
            || remote.BundleType != BundleInfo.BundleTypeRemote)
            return local;

        // With packaged version 3 and hash A, a downloaded row of 3 and A gives the packaged row,
        // while version 4 or another hash gives the downloaded one. Without a packaged row,
        // local?.Version is null and equals no number, so the downloaded row is chosen.
        return local?.Hash == remote.Hash && local?.Version == remote.Version ? local : remote;
    }
}
