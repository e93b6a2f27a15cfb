/*
 * Keeps one instance of each overlay by name and launches it again on later requests. LoadOverlay
 * prepares an instance ahead from the shared resources; LoadAndLaunchOverlay uses it, or else
 * loads the prefab asynchronously, spawns it and launches it. InitializeByContext has to run
 * first, since it resolves the services that both ways need. Instances outlive a level and are
 * only stopped when the next one begins.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Match3.Render.Containers;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Effects.Overlays;

/// <summary>Holds the layers above the board, and loads and shows what covers all of it.</summary>
public sealed class OverlaysRenderer : QzvComponent, IOverlaysRenderer, IContextInitializable
{
    private static readonly ContainerType[] s_layers =
        [ContainerType.OverlayFx0, ContainerType.OverlayFx1, ContainerType.OverlayFx2];

    /// <summary>The overlay layers, from the lowest to the highest.</summary>
    [Authored]
    internal Transform[] _overlayLayers = [];

    private readonly Dictionary<string, OverlayEffect> _loadedAssetsDict = [];
    /// <summary>
    /// Names loaded through _loader, each of which OnDestroyed gives back. Overlays from
    /// LoadOverlay are not listed, as they come from the other provider.
    /// </summary>
    private readonly HashSet<string> _cachedNames = [];
    private IMatch3SharedResourceProvider? _match3ResourceProvider;
    private GenericResourceProvider? _loader;
    private IVibrationsWrapper? _vibrations;

    /// <summary>Removes the overlays that the previous level left behind.</summary>
    public void InitializeByContext(IContext context)
    {
        _match3ResourceProvider = context.Resolve<IMatch3SharedResourceProvider>();
        _loader = context.Resolve<GenericResourceProvider>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        foreach (OverlayEffect overlay in _loadedAssetsDict.Values)
            overlay.StopAndClear();
    }

    public Transform GetOverlayLayer(ContainerType containerType)
    {
        // The position in s_layers is also the index into _overlayLayers, so both must keep the
        // same order. Another type gives -1 and ends at this object's own transform.
        int layer = Array.IndexOf(s_layers, containerType);
        if (layer >= 0 && layer < _overlayLayers.Length)
            return _overlayLayers[layer];

        QzvDebug.LogError(LogCat.Match3, $"Overlay layer not found for {containerType}");
        return Transform;
    }

    public void LoadOverlay(string overlayKey)
    {
        // A missing template is passed over quietly; a later launch then tries the loader.
        if (!_loadedAssetsDict.ContainsKey(overlayKey) && _match3ResourceProvider?.GetPrefab(overlayKey) is { } template)
            Keep(overlayKey, SpawnOverlayEffect(template)).StopAndClear();
    }

    public void LoadAndLaunchOverlay(string overlayName, Action<IOverlayEffect>? onLaunched)
    {
        _vibrations?.PlayHaptic(ImpactPreset.HeavyImpact, allowMultiple: false);
        // A known overlay is launched before this method returns, an unknown one only after
        // loading, so callers must rely on onLaunched and not on the return.
        if (_loadedAssetsDict.TryGetValue(overlayName, out OverlayEffect? known))
            Launch(known, onLaunched);
        else
            LoadAndLaunch(overlayName, onLaunched).Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (string name in _cachedNames)
            _loader?.ReleaseCached(name);

        _cachedNames.Clear();
    }

    private static void Launch(OverlayEffect overlay, Action<IOverlayEffect>? onLaunched)
    {
        overlay.Launch();
        onLaunched?.Invoke(overlay);
    }

    private async Task LoadAndLaunch(string overlayName, Action<IOverlayEffect>? onLaunched)
    {
        OverlayEffect loaded;
        try
        {
            SceneObject template =
                await _loader!.CacheAndLoadAsync<SceneObject>(this, overlayName, AssetLoadPriority.InQueue);
            // Noted before spawning, so that the name is released even if the prefab turns out to
            // lack its script.
            _cachedNames.Add(overlayName);
            loaded = SpawnOverlayEffect(template);
        }
        catch (Exception failure)
        {
            // The caller, and with it the level, waits for the overlay to end, so fall back to an empty one that ends at once.
            QzvDebug.LogError(LogCat.Match3, failure.ToString());
            // With no animator, Launch reports its end on the next frame. It is kept under the
            // name like a loaded one.
            loaded = new SceneObject(overlayName, Transform, ui: true).Add<OverlayEffect>();
        }

        // Another call may have loaded the same one meanwhile.
        if (_loadedAssetsDict.TryGetValue(overlayName, out OverlayEffect? known))
            loaded.SceneObject.Destroy();

        // If two calls load the same name, the first to finish keeps its copy; the second destroys
        // its own and launches the kept one.
        Launch(known ?? Keep(overlayName, loaded), onLaunched);
    }

    private OverlayEffect Keep(string name, OverlayEffect overlay) => _loadedAssetsDict[name] = overlay;

    /// <summary>
    /// The exception leads to the empty overlay in LoadAndLaunch, but reaches the caller of
    /// LoadOverlay.
    /// </summary>
    private OverlayEffect SpawnOverlayEffect(SceneObject template) =>
        Templates.Copy(template, Transform, active: true).Get<OverlayEffect>()
        ?? throw new InvalidOperationException($"Prefab {template.Name} does not have OverlayEffect script");
}
