/*
 * Implements the cache's entries and the references handed to callers. An entry owns the loaded
 * asset and counts its references; AddRef raises the count and returns a CachedResourceRef that
 * points back to the entry. Counting and unloading are separate steps: a count of zero disposes
 * nothing here, so whoever sees ReleaseRef return true, or IsDead, has to call Unload.
 */
namespace Tilewind.Content.Resources;

public sealed partial class ResourceCache
{
    /// <summary>An entry, whatever the type of its resource.</summary>
    private interface ICachedResourceInternal
    {
        /// <summary>Nobody refers to it.</summary>
        bool IsDead { get; }

        bool IsLoaded { get; }

        /// <summary>The last load found nothing.</summary>
        bool IsMissing { get; }

        /// <summary>Noted for the whole run. It is unloaded like all others once nobody refers to it.</summary>
        bool IsPersistent { get; }

        void MakePersistent();

        Task LoadAsync(IAssetsManager assetsManager, string name, AssetLoadPriority priority, bool forceEnqueue);

        void Unload();

        T? GetObject<T>()
            where T : class;

        ICachedResource<T> AddRef<T>(object caller)
            where T : class;

        /// <summary>True when that was the last reference.</summary>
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
                // A null result is no exception: IsLoaded stays false and IsMissing becomes true.
                IsMissing = _object is null;
            }
            catch (Exception)
            {
                _object = null;
                IsMissing = true;
                throw;
            }
        }

        /// <summary>
        /// Leaves _numRefs and IsPersistent as they are; references still held read null from Get
        /// afterwards.
        /// </summary>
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
            // A set of type names for ToString, so two callers of one type show once while
            // _numRefs counts both.
            _callers.Add(caller.GetType().Name);
            _numRefs++;
            return new CachedResourceRef<T>(this);
        }

        public bool ReleaseRef()
        {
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
        /// Shares the entry without raising its count, so only one of the two references may be
        /// released.
        /// </summary>
        public ICachedResource<TOther> Cast<TOther>()
            where TOther : class =>
            new CachedResourceRef<TOther>(_resource ?? throw new InvalidOperationException("The reference was given back"));

        public void Release()
        {
            _resource?.ReleaseRef();
            // Makes a second Release do nothing and Get return null.
            _resource = null;
        }
    }
}
