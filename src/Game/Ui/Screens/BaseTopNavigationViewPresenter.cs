using Tilewind.Content;

namespace Tilewind.Ui.Screens;

/// <summary>A screen that loads a large part of itself on its own.</summary>
public abstract class BaseTopNavigationViewPresenter : ScreensViewPresenter
{
    protected IAssetLoaded<SceneObject>? _assetLoaded;

    protected void ReleaseAsset()
    {
        _assetLoaded?.Dispose();
        _assetLoaded = null;
    }
}
