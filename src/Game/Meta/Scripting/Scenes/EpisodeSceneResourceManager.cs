/*
 * Supplies the episode screen with two pooled particle effects and two draw effects.
 * InitializeByContext has to run before any load, since it provides the assets manager.
 * TryReloadAsync then fills the templates and draw effects, the effect getters hand out inactive
 * copies, and the Return methods park those under a common holder for reuse. Clear drops it all
 * when another screen is current or the context is released.
 */
using Engine.Particles;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Content.Assets;
using Tilewind.Core;
using Tilewind.Core.Pools;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Loads the effects of the episode scenes before the episode screen shows, and releases them when it is left.</summary>
public sealed class EpisodeSceneResourceManager
    : IEpisodeSceneResourceManager, ISpecializedResourceManager, IContextInitializable, IContextReleasable
{
    private const ScreenType ScreenToLoadResources = ScreenType.EpisodeScreen;

    private static readonly ProcessValue<EpisodeSceneResourceManager?> s_instance = new(null, endsWithScene: true);

    private readonly Pool<ParticleEffect> _introFxPool;
    private readonly Pool<ParticleEffect> _fallingStarsFxPool;
    private IAssetsManager? _assetsManager;
    private ParticleEffect? _introFxTemplate;
    private ParticleEffect? _fallingStarsFxTemplate;
    private Transform? _freeParticlesHolder;
    private bool _isLoading;
    private bool _isFailed;
    private float _progress;

    public EpisodeSceneResourceManager()
    {
        // The lambdas read the template fields when they are called, not here, so the pools can be
        // built before anything is loaded. The getters check the template for null before they
        // touch a pool.
        _introFxPool = new Pool<ParticleEffect>(1, () => Templates.Copy(_introFxTemplate!, active: false));
        _fallingStarsFxPool = new Pool<ParticleEffect>(1, () => Templates.Copy(_fallingStarsFxTemplate!, active: false));
    }

    public static EpisodeSceneResourceManager? Instance => s_instance.Value;

    /// <summary>
    /// Reading this takes an effect out of the pool, so two reads take two. Keep the result and
    /// hand it back through ReturnIntroFx.
    /// </summary>
    public ParticleEffect? GarbFx_change => _introFxTemplate is null ? null : Obtain(_introFxPool);

    public ParticleEffect? ObjAppear_Fx => _fallingStarsFxTemplate is null ? null : Obtain(_fallingStarsFxPool);

    public DrawEffect? SceneTaskIntro { get; set; }

    public DrawEffect? SceneTaskOutro { get; set; }

    public bool IsRequired => true;

    /// <summary>
    /// Made on first use, and made again if the earlier holder has been destroyed.
    /// </summary>
    private Transform FreeParticlesHolder => _freeParticlesHolder = _freeParticlesHolder.OrNull()
        ?? new SceneObject(Util.ConvertToSceneObjectName(nameof(_freeParticlesHolder))).Transform;

    public void InitializeByContext(IContext context)
    {
        s_instance.Value = this;
        _assetsManager = context.Resolve<IAssetsManager>();
    }

    public void ReleaseByContext(IContext context)
    {
        s_instance.Value = null;
        Clear();
    }

    public void ReturnIntroFx(ParticleEffect? fx) => Park(fx, _introFxPool);

    public void ReturnFallingStarsFx(ParticleEffect? fx) => Park(fx, _fallingStarsFxPool);

    public async Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
    {
        if (IsOtherScreen(screenType))
            return;

        (_progress, _isLoading, _isFailed) = (0, true, false);
        try
        {
            // All four loads start here and run side by side, but they are awaited in array order.
            // Progress therefore rises by quarters: it stays at 0 until the first entry is done,
            // even if the others finished sooner, and then becomes 0.25.
            Task[] loads =
            [
                Load<SceneObject>(nameof(GarbFx_change), found => _introFxTemplate = found.Get<ParticleEffect>()),
                Load<SceneObject>(nameof(ObjAppear_Fx), found => _fallingStarsFxTemplate = found.Get<ParticleEffect>()),
                Load<DrawEffect>(nameof(SceneTaskIntro), found => SceneTaskIntro = found),
                Load<DrawEffect>(nameof(SceneTaskOutro), found => SceneTaskOutro = found),
            ];
            for (int i = 0; i < loads.Length; i++)
            {
                await loads[i];
                _progress = (i + 1f) / loads.Length;
            }
        }
        catch (Exception failure)
        {
            // Cancellation and a rejection by restart count as failures too; they are only kept
            // out of the log.
            _isFailed = true;
            if (failure is not (AssetsManager.RejectAssetByRestartException or OperationCanceledException))
            {
                QzvDebug.LogError(
                    LogCat.Resources,
                    $"Exception in EpisodeSceneResourceManager: {failure.Message} Stack Trace: {failure.StackTrace}");
            }
        }

        // Reached after a failure as well, because the catch block does not rethrow, so IsLoading
        // turns false either way.
        _isLoading = false;
    }

    public bool IsLoading(string screenName, string prevScreenName) => _isLoading;

    public bool HasFailed() => _isFailed;

    public void ResetFailure() => _isFailed = false;

    public float Progress() => _progress;

    public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
        // The screen that is current now decides, not the one being disposed.
        if (IsOtherScreen(currentScreenType))
            Clear();
    }

    public void Reset()
    {
    }

    /// <summary>
    /// True if any bit outside EpisodeScreen is set. EpisodeScreen alone gives false; combined with
    /// another flag it gives true.
    /// </summary>
    private static bool IsOtherScreen(ScreenType screenType) => (screenType & ~ScreenToLoadResources) != 0;

    /// <summary>An effect that was returned while its scene was being destroyed died with it, and is dropped here.</summary>
    private static ParticleEffect Obtain(Pool<ParticleEffect> pool)
    {
        ParticleEffect fx = pool.Obtain();
        for (; fx.Destroyed; fx = pool.Obtain())
            fx.SceneObject.Destroy();
        return fx;
    }

    private void Park(ParticleEffect? fx, Pool<ParticleEffect> pool)
    {
        // Null and destroyed effects are ignored, so callers may return whatever they hold.
        if (!fx.IsAlive())
            return;

        // Moves the effect out from under its scene's object, so that destroying that object later
        // does not take the pooled effect with it.
        fx.Transform.SetParent(FreeParticlesHolder, keepWorldPlace: false);
        pool.Free(fx);
    }

    private async Task Load<T>(string assetName, Action<T> store)
        where T : class
    {
        // A missing asset is not a failure: store is not called, the field stays null, and the
        // matching getter goes on returning null.
        if ((await _assetsManager!.LoadAsync<T>(assetName))?.Get() is { } asset)
            store(asset);
    }

    /// <summary>
    /// Parked effects are children of the holder and die with it, so the pools must be emptied in
    /// the same go. With the templates null, the getters return null until the next load.
    /// </summary>
    private void Clear()
    {
        _freeParticlesHolder.OrNull()?.SceneObject.Destroy();
        _freeParticlesHolder = null;
        _introFxPool.Clear();
        _fallingStarsFxPool.Clear();
        _introFxTemplate = _fallingStarsFxTemplate = null;
        _assetsManager?.UnloadAsset(nameof(SceneTaskIntro));
        _assetsManager?.UnloadAsset(nameof(SceneTaskOutro));
        SceneTaskIntro = SceneTaskOutro = null;
    }
}
