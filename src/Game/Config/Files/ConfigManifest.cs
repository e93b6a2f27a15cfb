using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Config.Resolvers;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Config.Files;

/// <summary>
/// Says which version of each configuration file is the current one. Files are read and delivered on several workers at once,
/// so its entries are only touched under its lock.
/// </summary>
public sealed class ConfigManifest
{
    public const string ConfigMetadataName = "FBConfigManifest.bin";

    private readonly Lock _entriesLock = new();
    private readonly string _configMetadataFile = PathIn(ConfigUtils.PersistentDataPath, ConfigMetadataName);
    private readonly string _configMetadataBundleFile = PathIn(ConfigUtils.BundleDataPath, ConfigMetadataName);
    private readonly FlatbufferSerializer _flatbufferSerializer = new();
    private ConfigsManifestT _configsManifest = new() { Metadata = [] };

    private List<ConfigMetadataT> Entries => _configsManifest.Metadata!;

    /// <summary>The names of all entries as they are now.</summary>
    public List<string> GetConfigNames()
    {
        lock (_entriesLock)
            return Entries.ConvertAll(entry => entry.Uid!);
    }

    public ConfigMetadataT? GetConfigInfo(string key)
    {
        lock (_entriesLock)
            return Find(key);
    }

    public bool HasConfig(string name) => GetConfigInfo(name) is not null;

    /// <summary>Makes another version of a file the current one.</summary>
    public void UpdateHash(string configName, string? hash)
    {
        lock (_entriesLock)
        {
            if (Find(configName) is { } entry)
                entry.Hash = hash;
            else
                Entries.Add(new ConfigMetadataT { Uid = configName, Hash = hash, ConfigType = (int)ConfigTypes.Normal });
        }
    }

    public void Remove(string key)
    {
        lock (_entriesLock)
        {
            if (Find(key) is { } entry)
                Entries.Remove(entry);
        }
    }

    /// <summary>Writes the manifest beside the downloaded files, or into another folder.</summary>
    public void Save(string? basePathOverride = null)
    {
        string path = string.IsNullOrEmpty(basePathOverride)
            ? _configMetadataFile
            : Path.Combine(basePathOverride, ConfigMetadataName);

        // The file is written under the lock too, so that an older list never replaces a newer one.
        lock (_entriesLock)
        {
            _configsManifest.VersionCode = int.TryParse(CurrentBundleVersion.GetBuildCode(), out int code) ? code : 0;
            _configsManifest.Version = CurrentBundleVersion.GetVersion();
            Entries.Sort(static (one, other) => string.CompareOrdinal(one.Uid, other.Uid));
            Engine.Storage.LastingFiles.Write(path, _configsManifest.SerializeToBinary());
        }
    }

    /// <summary>Fails when the folder lacks a file that the game needs at its start.</summary>
    public void ValidateAllConfigsPresent(ConfigsManifestT? configsManifest, string folder)
    {
        if (configsManifest is null)
            throw new InvalidOperationException("Configs Manifest is null");

        List<string> missing = [];
        foreach (string name in StartupConfigs.AllResolvers.Select(resolver => resolver.GetName()))
        {
            if (configsManifest.Metadata?.Find(entry => entry.Uid == name) is not { } entry)
                EngineLog.Error($"{name} was not found on Config Manifest");
            else if (!File.Exists(PathIn(folder, ConfigUtils.GetFileName(name, entry.Hash))))
                missing.Add(name);
        }

        if (missing.Count > 0)
            throw new FileNotFoundException($"Some configs are missing from bundle: {string.Join(", ", missing)}");
    }

    // The folder may be a web address.
    private static string PathIn(string folder, string file) => $"{folder}/{file}";

    private ConfigMetadataT? Find(string key) => Entries.Find(entry => entry.Uid == key);

    /// <summary>Joins the manifest of the downloaded files with the one that came with the game.</summary>
    public async Task Load(bool async)
    {
        await ReadConfigMetadata(async);
        Background.Run(RemoveEntriesWithoutFile).Unwrap().Forget();
    }

    /// <summary>Removes an entry unless a newer version has arrived meanwhile.</summary>
    internal void RemoveVersion(ConfigMetadataT entry, string? hash)
    {
        lock (_entriesLock)
        {
            if (entry.Hash == hash)
                Entries.Remove(entry);
        }
    }

    private static ConfigsManifestT Merge(ConfigsManifestT? downloaded, ConfigsManifestT? packaged)
    {
        if (packaged is null)
            return new ConfigsManifestT();

        if (downloaded is null || IsOlder(downloaded, packaged))
            return packaged;

        downloaded.Metadata ??= [];
        foreach (ConfigMetadataT entry in packaged.Metadata ?? [])
        {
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

    /// <summary>
    /// Whether the downloads come from an older build or have an unreadable version. They are dropped in both cases.
    /// </summary>
    private static bool IsOlder(ConfigsManifestT downloaded, ConfigsManifestT packaged)
    {
        if (!Version.TryParse(downloaded.Version, out Version? own) || !Version.TryParse(packaged.Version, out Version? other))
            return true;

        int order = own.CompareTo(other);
        return order < 0 || (order == 0 && downloaded.VersionCode < packaged.VersionCode);
    }

    private async Task ReadConfigMetadata(bool async)
    {
        ConfigsManifestT loaded = await GetConfigsManifest(async);
        loaded.Metadata ??= [];
        lock (_entriesLock)
            _configsManifest = loaded;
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

            string? hash = entry.Hash;
            string file = ConfigUtils.GetFileName(name, hash);
            bool isThere = await ConfigUtils.VerifyFileAsync(PathIn(ConfigUtils.PersistentDataPath, file))
                || await ConfigUtils.VerifyFileAsync(PathIn(ConfigUtils.BundleDataPath, file));

            if (!isThere)
                RemoveVersion(entry, hash);
        }
    }
}
