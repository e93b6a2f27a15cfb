using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Content.Bundles;

namespace Tilewind.Config;

/// <summary>Passes the downloaded bundle and atlas tables to the asset loaders, and again whenever they change.</summary>
public sealed class BundlesConfigUpdater
{
    private static readonly Type[] s_requiredConfigs =
        [typeof(BundleIndexConfig), typeof(BundleInfoConfig), typeof(SpriteToAtlasConfig)];

    private IBundleInfoProvider? _bundleInfoProvider;
    private ISpriteAtlasInfoProvider? _spriteAtlasInfoProvider;
    private Action? _restartAssets;

    /// <summary>Sets the action that reloads the assets after each change of the tables.</summary>
    public void SetAssetManager(Action restartAssets) => _restartAssets = restartAssets;

    public void Initialize(IContext context)
    {
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _spriteAtlasInfoProvider = context.Resolve<ISpriteAtlasInfoProvider>();
        Init(context.Resolve<IConfig>(), null);
        Config.OnConfigUpdated -= Init;
        Config.OnConfigUpdated += Init;
    }

    public void Restart() => Config.OnConfigUpdated -= Init;

    private void Init(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        _bundleInfoProvider!.SetRemoteConfigs(config.Get<BundleIndexConfig>(), config.Get<BundleInfoConfig>());
        _spriteAtlasInfoProvider!.SetRemoteConfig(config.Get<SpriteToAtlasConfig>());
        _restartAssets?.Invoke();
    }
}
