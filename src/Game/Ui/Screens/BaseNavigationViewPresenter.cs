/*
 * Holds the contract for screens with their own camera and releases the separately loaded asset on
 * destruction.
 */
namespace Tilewind.Ui.Screens;

public abstract class BaseNavigationViewPresenter : BaseTopNavigationViewPresenter, IBaseNavigationViewPresenter
{
    public abstract ViewCamera ScreenCamera { get; }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseAsset();
    }
}
