/*
 * Builds the list of current configuration files from a downloaded and a packaged manifest and
 * swaps it in under the entries lock. Load gets both through GetConfigsManifest, where Merge picks
 * one or combines them. It then starts a background pass that checks each listed file and drops
 * the entries whose file is in neither folder. The list must be swapped in before that pass
 * starts, because the pass takes its names from it.
 */
using FBConfig;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Config.Files;

public sealed partial class ConfigManifest
{
    /// <summary>Joins the manifest of the downloaded files with the one that came with the game.</summary>
    public async Task Load(bool async)
    {
        ConfigsManifestT loaded = await GetConfigsManifest(async);
        // Entries relies on a list being there, and the empty manifest from Merge may have none.
        loaded.Metadata ??= [];
        lock (_entriesLock)
            _configsManifest = loaded;

        // Load does not wait for this pass, so entries without a file can still be listed after it
        // completes.
        Background.Run(RemoveEntriesWithoutFile).Unwrap().Forget();
    }

    /// <summary>Removes an entry unless a newer version has arrived meanwhile.</summary>
    internal void RemoveVersion(ConfigMetadataT entry, string? hash)
    {
        lock (_entriesLock)
        {
            // UpdateHash changes the hash in the entry itself. If "a" was checked and the entry
            // now says "b", it stays.
            if (entry.Hash == hash)
                Entries.Remove(entry);
        }
    }

    private static ConfigsManifestT Merge(ConfigsManifestT? downloaded, ConfigsManifestT? packaged)
    {
        // Without a packaged manifest the downloaded one is dropped too, and the list starts
        // empty.
        if (packaged is null)
            return new ConfigsManifestT();

        if (downloaded is null || IsOlder(downloaded, packaged))
            return packaged;

        downloaded.Metadata ??= [];
        foreach (ConfigMetadataT entry in packaged.Metadata ?? [])
        {
            // Only Fixed entries of the package replace or join the downloaded ones; other
            // packaged entries are left out even if the download lacks them.
            if (entry.ConfigType != (int)ConfigTypes.Fixed)
                continue;

            int place = downloaded.Metadata.FindIndex(other => other.Uid == entry.Uid);
            if (place < 0)
                downloaded.Metadata.Add(entry);
            else
                downloaded.Metadata[place] = entry;
        }

        return downloaded;
    }

    /// <summary>A new build drops everything that an older one downloaded. So does a version nobody can read.</summary>
    private static bool IsOlder(ConfigsManifestT downloaded, ConfigsManifestT packaged)
    {
        if (!Version.TryParse(downloaded.Version, out Version? own) || !Version.TryParse(packaged.Version, out Version? other))
            return true;

        // Parts compare as numbers, so 1.10 is newer than 1.9. With equal versions the code
        // decides: 7 against a packaged 8 is older, 8 against 8 is not.
        int order = own.CompareTo(other);
        return order < 0 || (order == 0 && downloaded.VersionCode < packaged.VersionCode);
    }

    private async Task<ConfigsManifestT> GetConfigsManifest(bool async)
    {
        if (!async)
        {
            return Merge(
                _flatbufferSerializer.DeserializeFile<ConfigsManifest>(_configMetadataFile)?.UnPack(),
                _flatbufferSerializer.DeserializeFile<ConfigsManifest>(_configMetadataBundleFile)?.UnPack());
        }

        Task<ConfigsManifest?> downloaded = _flatbufferSerializer.DeserializeFileAsync<ConfigsManifest>(_configMetadataFile);
        Task<ConfigsManifest?> packaged = _flatbufferSerializer.DeserializeFileAsync<ConfigsManifest>(_configMetadataBundleFile);
        return Merge((await downloaded)?.UnPack(), (await packaged)?.UnPack());
    }

    private async Task RemoveEntriesWithoutFile()
    {
        foreach (string name in GetConfigNames())
        {
            if (GetConfigInfo(name) is not { } entry)
                continue;

            // Noted before the awaits, during which UpdateHash may change the entry.
            string? hash = entry.Hash;
            string file = ConfigUtils.GetFileName(name, hash);
            bool isThere = await ConfigUtils.VerifyFileAsync(PathIn(ConfigUtils.PersistentDataPath, file))
                || await ConfigUtils.VerifyFileAsync(PathIn(ConfigUtils.BundleDataPath, file));

            if (!isThere)
                RemoveVersion(entry, hash);
        }
    }
}
