/*
 * Shares loaded assets by name between callers and unloads them by reference count. CacheResource
 * only registers an entry, which ReloadAllAsync loads later with the others not yet loaded, while
 * CacheAndLoadResourceAsync starts the load at once and reports through callbacks. Both return a
 * reference that reads null until the asset is there. Entries leave the dictionary through Remove,
 * which ReleaseCached calls for a last reference and UnloadDead for loaded entries without any.
 */
using System.Text;

namespace Tilewind.Content.Resources;

/// <summary>A reference-counted cache of resources by name.</summary>
public sealed class ResourceCache(IAssetsManager assetManager) : IResourceCacheHandle
{
    private const string CacheEntryFormat = "{0} : {1}\n";

    private readonly IAssetsManager _assetManager = assetManager;
    private readonly Dictionary<string, ICachedResourceInternal> _cachedResources = [];
    private readonly Lock _cacheLock = new();
    private bool _isReloading;
    /// <summary>
    /// Stays true once set. Only CacheResource reads it, as CacheAndLoadResourceAsync has its own
    /// persistent argument.
    /// </summary>
    private bool _isCachingPersistentResources;

    public float Progress { get; private set; }

    /// <summary>Marks all resources that are registered from now on as persistent.</summary>
    public void BeginCachingPersistentResources() => _isCachingPersistentResources = true;

    public bool IsLoading() => _isReloading;

    public ICachedResource<T> CacheResource<T>(object caller, string name)
        where T : class
    {
        lock (_cacheLock)
        {
            ICachedResourceInternal entry = FindOrAdd<T>(name);
            if (_isCachingPersistentResources)
                entry.MakePersistent();

            return entry.AddRef<T>(caller);
        }
    }

    public ICachedResource<T> CacheAndLoadResourceAsync<T>(
        object caller,
        string name,
        Action<T?>? onLoaded,
        Action<Exception>? onFailed,
        bool persistent,
        AssetLoadPriority priority)
        where T : class
    {
        ICachedResourceInternal entry = FindOrAdd<T>(name);
        ICachedResource<T> reference = entry.AddRef<T>(caller);
        if (persistent)
            entry.MakePersistent();

        // A loaded entry answers synchronously, so onLoaded runs before the caller has the
        // returned reference.
        if (entry.IsLoaded)
            onLoaded?.Invoke(reference.Get());
        else
            LoadAndCall(entry, name, onLoaded, onFailed, priority).Forget();

        return reference;
    }

    public void ReleaseCached(string? name) => ReleaseCached([name]);

    public void ReleaseCached(IReadOnlyList<string?> names)
    {
        // Each occurrence gives back one reference, so a name listed twice counts twice. Null,
        // blank and unknown names are skipped.
        foreach (string? name in names)
        {
            if (string.IsNullOrWhiteSpace(name) || !_cachedResources.TryGetValue(name, out ICachedResourceInternal? entry))
                continue;

            if (entry.ReleaseRef())
                Remove(name, entry);
        }

        _assetManager.ReleaseAssets();
    }

    public void UnloadDead()
    {
        // The copy keeps the loop independent of the dictionary, which Remove changes.
        foreach ((string name, ICachedResourceInternal entry) in _cachedResources.ToArray())
        {
            // Dead entries that aren't loaded stay registered, so the next ReloadAllAsync tries
            // them too.
            if (entry.IsDead && entry.IsLoaded)
                Remove(name, entry);
        }

        _assetManager.ReleaseAssets();
    }

    public async Task ReloadAllAsync()
    {
        if (_isReloading)
            throw new InvalidOperationException("Reload already in progress");

        _isReloading = true;
        Progress = 0;
        try
        {
            // This snapshot fixes both what is loaded and the divisor for Progress; entries
            // registered during the reload wait for the next one.
            var missing = _cachedResources.Where(static entry => !entry.Value.IsLoaded).ToArray();
            int completed = 0;
            List<Task> loads = [.. missing.Select(entry => Load(entry.Key, entry.Value))];

            // The first failure ends the reload, while the other loads go on.
            while (loads.Count > 0)
            {
                Task load = await Task.WhenAny(loads);
                loads.Remove(load);
                // WhenAny itself doesn't throw for a failed load. Awaiting the finished task does,
                // and so passes its exception to the caller.
                await load;
            }

            async Task Load(string name, ICachedResourceInternal entry)
            {
                await entry.LoadAsync(_assetManager, name, AssetLoadPriority.InQueue, forceEnqueue: true);
                // With four missing entries, Progress goes 0.25, 0.5, 0.75, 1 in whatever order
                // they finish. An entry whose load returned null counts as well; one that threw
                // doesn't.
                Progress = ++completed / (float)missing.Length;
            }
        }
        finally
        {
            // Also runs after a failure, so that the next reload isn't refused.
            _isReloading = false;
        }
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach ((string name, ICachedResourceInternal entry) in _cachedResources)
        {
            if (!entry.IsDead && entry.IsLoaded)
                text.AppendFormat(null, CacheEntryFormat, name, entry);
        }

        return text.ToString();
    }

    /// <summary>
    /// The try covers the load and onLoaded together, so an exception thrown by onLoaded goes to
    /// onFailed too. A load that returns null without throwing calls onLoaded with null.
    /// </summary>
    private async Task LoadAndCall<T>(
        ICachedResourceInternal entry, string name, Action<T?>? onLoaded, Action<Exception>? onFailed, AssetLoadPriority priority)
        where T : class
    {
        try
        {
            await entry.LoadAsync(_assetManager, name, priority, forceEnqueue: true);
            onLoaded?.Invoke(entry.GetObject<T>());
        }
        catch (Exception failure)
        {
            onFailed?.Invoke(failure);
        }
    }

    /// <summary>
    /// The first caller's T fixes the type the entry loads. A later caller with another T shares
    /// that entry and reads null if the object can't be cast to it.
    /// </summary>
    private ICachedResourceInternal FindOrAdd<T>(string name)
        where T : class
    {
        if (!_cachedResources.TryGetValue(name, out ICachedResourceInternal? entry))
            _cachedResources[name] = entry = new CachedResource<T>();

        return entry;
    }

    /// <summary>
    /// Callers that still hold a reference to the removed entry read null from then on, and the
    /// next registration of the name starts a new entry with its own count.
    /// </summary>
    private void Remove(string name, ICachedResourceInternal entry)
    {
        entry.Unload();
        _cachedResources.Remove(name);
    }

    /// <summary>An entry, whatever the type of its resource.</summary>
    private interface ICachedResourceInternal
    {
        /// <summary>Whether the resource has no references.</summary>
        bool IsDead { get; }

        bool IsLoaded { get; }

        /// <summary>Whether the last load found nothing.</summary>
        bool IsMissing { get; }

        /// <summary>
        /// Whether the resource was registered for the whole run. It is still unloaded when it has no references.
        /// </summary>
        bool IsPersistent { get; }

        void MakePersistent();

        Task LoadAsync(IAssetsManager assetsManager, string name, AssetLoadPriority priority, bool forceEnqueue);

        void Unload();

        T? GetObject<T>()
            where T : class;

        ICachedResource<T> AddRef<T>(object caller)
            where T : class;

        /// <summary>Releases a reference. Returns true if it was the last one.</summary>
        bool ReleaseRef();
    }

    private sealed class CachedResource<TResource> : ICachedResourceInternal
        where TResource : class
    {
        private readonly HashSet<string> _callers = [];
        private IAssetLoaded<TResource>? _object;
        private int _numRefs;

        public bool IsDead => _numRefs < 1;

        public bool IsLoaded => _object is not null;

        public bool IsMissing { get; private set; }

        public bool IsPersistent { get; private set; }

        public void MakePersistent() => IsPersistent = true;

        public async Task LoadAsync(IAssetsManager assetsManager, string name, AssetLoadPriority priority, bool forceEnqueue)
        {
            try
            {
                _object = await assetsManager.LoadAsync<TResource>(name, priority, forceEnqueue);
                // The entry still counts as not loaded, so a later ReloadAllAsync asks for it
                // again.
                IsMissing = _object is null;
            }
            catch (Exception)
            {
                _object = null;
                IsMissing = true;
                // Rethrown because the callers depend on it: ReloadAllAsync ends with it and
                // LoadAndCall hands it to onFailed.
                throw;
            }
        }

        public void Unload()
        {
            _object?.Dispose();
            _object = null;
            _callers.Clear();
            IsMissing = false;
        }

        public T? GetObject<T>()
            where T : class =>
            _object?.Get() as T;

        public ICachedResource<T> AddRef<T>(object caller)
            where T : class
        {
            // Kept only for ToString; the count alone decides when the entry is dead.
            _callers.Add(caller.GetType().Name);
            _numRefs++;
            return new CachedResourceRef<T>(this);
        }

        public bool ReleaseRef()
        {
            // From two references this returns false and leaves one; from one it returns true and
            // leaves zero. At zero it returns true again, and the count doesn't go negative.
            bool wasLast = _numRefs <= 1;
            _numRefs = Math.Max(_numRefs - 1, 0);
            return wasLast;
        }

        public override string ToString() =>
            $"{{NumRefs: {_numRefs}, Callers: {string.Concat(_callers.Select(static caller => caller + " "))}}}";
    }

    private sealed class CachedResourceRef<T>(ICachedResourceInternal resource) : ICachedResource<T>
        where T : class
    {
        private ICachedResourceInternal? _resource = resource;

        public T? Get() => _resource?.GetObject<T>();

        /// <summary>
        /// The new reference points to the same entry and adds nothing to the count, so releasing
        /// both it and this one would take off two. Throws once this reference has been released.
        /// </summary>
        public ICachedResource<TOther> Cast<TOther>()
            where TOther : class =>
            new CachedResourceRef<TOther>(_resource ?? throw new InvalidOperationException("The reference was given back"));

        public void Release()
        {
            // The result is ignored, so a last release here leaves the asset loaded until
            // UnloadDead or ReleaseCached removes the entry.
            _resource?.ReleaseRef();
            _resource = null;
        }
    }
}
