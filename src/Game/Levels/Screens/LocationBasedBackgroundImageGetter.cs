using Tilewind.App.Contexts;
using Tilewind.Meta.Episodes;
using Tilewind.Player;

namespace Tilewind.Levels.Screens;

/// <summary>Provides the background of the scene that the player is restoring.</summary>
public sealed class LocationBasedBackgroundImageGetter : IBackgroundImageGetter
{
    private ICityAssetsProvider? _cityAssetsProvider;
    private IPlayerManager _playerManager = null!;
    private SceneObject? _imageGo;
    private string? _currentLocationBg;

    public void InitializeByContext(IContext context)
    {
        _cityAssetsProvider = context.Resolve<ICityAssetsProvider>();
        _playerManager = context.Resolve<IPlayerManager>();
    }

    public SceneObject? GetPrefab() =>
        _imageGo = _cityAssetsProvider?.GetGenericAsset<SceneObject>(LevelBackgroundTemplate.Name);

    public bool ShouldRefreshBg()
    {
        string? location = _playerManager.Player?.CurrentEpisodeScene;
        if (_imageGo is not null && _currentLocationBg == location)
            return false;

        _currentLocationBg = location;
        return true;
    }
}
