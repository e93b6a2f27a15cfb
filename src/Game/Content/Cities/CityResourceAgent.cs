/*
 * Loads a configured set of audio contexts, generic assets and sprites for one city and keeps them
 * until the next city or DisposeAll. The Assign methods set the names and must come before a load.
 * TryReloadForCityAsync clears the old pack and calls LoadForCityAsync, which loads everything in
 * parallel through LoadResource. The getters then read from the dictionaries, by the name without
 * the city.
 */
using Tilewind.App.Audio;
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Cities;

/// <summary>A pack of resources that every city has under its own name; it holds those of one city.</summary>
public sealed class CityResourceAgent(
    IAssetsManager assetManager, IBundleManager bundleManager, IBundleInfoProvider bundleInfoProvider)
{
    private const string AudioSeparator = "/";
    private const string AssetSeparator = "_";

    private readonly IAssetsManager _assetManager = assetManager;
    private readonly IBundleManager _bundleManager = bundleManager;
    private readonly IBundleInfoProvider _bundleInfoProvider = bundleInfoProvider;
    /// <summary>
    /// The handles of the loaded assets, kept so that DisposeAll can let go of them.
    /// </summary>
    private readonly List<IDisposable> _disposableResources = [];
    private readonly List<AudioContextSettings> _loadedAudioContexts = [];
    private readonly Dictionary<string, object> _genericCityAssets = [];
    private readonly Dictionary<string, Sprite> _spriteCityAssets = [];
    private IReadOnlyList<string> _genericNames = [];
    private IReadOnlyList<string> _spriteNames = [];
    private IReadOnlyList<string> _audioContextNames = [];
    private string? _loadedLocationUid;

    public bool IsLoading { get; private set; }

    public bool IsLoaded { get; private set; }

    /// <summary>The fraction of the pack that the current load has completed.</summary>
    public float Progress { get; private set; }

    /// <summary>
    /// Builds an asset name, which is looked up to find its bundle: "rome", "_" and "map" give
    /// "rome_map", while an audio context would be "rome/map".
    /// </summary>
    public static string GetBundleName(string key, string separator, string name) => key + separator + name;

    /// <summary>
    /// Replaces the earlier names and does not add to them; returning the agent allows the calls to
    /// be chained.
    /// </summary>
    public CityResourceAgent AssignGenerics(params IReadOnlyList<string> names)
    {
        _genericNames = names;
        return this;
    }

    public CityResourceAgent AssignSprites(params IReadOnlyList<string> names)
    {
        _spriteNames = names;
        return this;
    }

    public CityResourceAgent AssignAudioContexts(params IReadOnlyList<string> names)
    {
        _audioContextNames = names;
        return this;
    }

    /// <summary>Loads the missing resources and releases those of other cities.</summary>
    public async Task TryReloadForCityAsync(string cityUid)
    {
        // The same city is loaded again if its last load failed, because IsLoaded is then still
        // false.
        if (_loadedLocationUid != cityUid || !IsLoaded)
        {
            // A failed load leaves a part of the pack behind.
            DisposeAll();
            await LoadForCityAsync(cityUid);
        }

        _loadedLocationUid = cityUid;
    }

    /// <summary>
    /// Does not clear what was loaded before; TryReloadForCityAsync does that first.
    /// </summary>
    public async Task LoadForCityAsync(string cityUid)
    {
        Progress = 0;
        int total = _audioContextNames.Count + _genericNames.Count + _spriteNames.Count;
        if (total == 0)
        {
            Progress = 1;
            throw new InvalidOperationException("Empty CityResourcePack is not allowed");
        }

        IsLoading = true;
        int completed = 0;
        try
        {
            // Waits for every load even if one fails, so IsLoading stays true until the last has
            // ended. A failure then skips IsLoaded and is thrown to the caller.
            await Task.WhenAll(
            [
                .. _audioContextNames.Select(name => Load<AudioContextSettings>(AudioSeparator, name, AddAudioContext)),
                .. _genericNames.Select(name => Load<object>(AssetSeparator, name, asset => _genericCityAssets[name] = asset)),
                .. _spriteNames.Select(name => Load<Sprite>(AssetSeparator, name, sprite => _spriteCityAssets[name] = sprite)),
            ]);
            IsLoaded = true;
            Progress = 1;
        }
        finally
        {
            IsLoading = false;
        }

        async Task Load<T>(string separator, string name, Action<T> take)
            where T : class
        {
            await LoadResource(GetBundleName(cityUid, separator, name), take);
            // The counter is shared by all loads, and the cast avoids integer division: the first
            // of four gives 1 / 4 = 0.25, not 0.
            Progress = ++completed / (float)total;
        }
    }

    public void DisposeAll()
    {
        IsLoaded = false;
        // The contexts leave the AudioProxy before their resources are disposed, so that it does
        // not keep any that are gone.
        _loadedAudioContexts.ForEach(AudioProxy.RemoveContext);
        _loadedAudioContexts.Clear();
        _disposableResources.ForEach(static resource => resource.Dispose());
        _disposableResources.Clear();
        _genericCityAssets.Clear();
        _spriteCityAssets.Clear();
    }

    public Sprite? GetSprite(string name) => _spriteCityAssets.GetValueOrDefault(name);

    /// <summary>
    /// Also null if the asset is loaded but has another type.
    /// </summary>
    public T? GetGenericAsset<T>(string name)
        where T : class =>
        _genericCityAssets.GetValueOrDefault(name) as T;

    /// <summary>The bundles that hold the pack; null stands for an asset that no bundle holds.</summary>
    public HashSet<string?> GetLocationBundleNames(string cityUid)
    {
        IEnumerable<string> names =
        [
            .. _audioContextNames.Select(name => GetBundleName(cityUid, AudioSeparator, name)),
            .. _genericNames.Concat(_spriteNames).Select(name => GetBundleName(cityUid, AssetSeparator, name)),
        ];
        // The set merges assets that share a bundle, so its count can be smaller than the number
        // of names.
        return [.. names.Select(name => _bundleInfoProvider.GetBundleFromAsset(name, logError: true)?.Bundlename)];
    }

    /// <summary>
    /// An asset without a bundle enters this check as null. A pack without names gives true, as
    /// there is nothing to check.
    /// </summary>
    public bool AreBundlesLoaded(string cityUid) => GetLocationBundleNames(cityUid).All(_bundleManager.IsBundleLoadedAnywhere);

    private async Task LoadResource<T>(string fullName, Action<T> take)
        where T : class
    {
        IAssetLoaded<T>? loaded = await _assetManager.LoadAsync<T>(fullName);
        // A missing asset becomes an exception, so that a pack with gaps does not count as loaded.
        if (loaded?.Get() is not { } asset)
            throw new FileNotFoundException($"Resource {fullName} not found");

        take(asset);
        _disposableResources.Add(loaded);
    }

    /// <summary>
    /// Remembers the context as well as registering it, because DisposeAll must take the same ones
    /// out of the AudioProxy.
    /// </summary>
    private void AddAudioContext(AudioContextSettings context)
    {
        _loadedAudioContexts.Add(context);
        AudioProxy.AddContext(context);
    }
}
