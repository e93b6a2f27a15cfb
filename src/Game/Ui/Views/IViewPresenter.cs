using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.Ui.Views;

/// <summary>The view of a screen or modal, as its controller sees it.</summary>
public interface IViewPresenter
{
    /// <summary>Raised when the player has closed the view.</summary>
    event Action? OnCloseClicked;

    /// <summary>Raised when the close button is tapped, while the view still shows.</summary>
    event Action? OnCloseButtonEvent;

    void Init(IContext context);

    /// <summary>Names the resources that must be loaded before the view shows.</summary>
    void CacheResources(IResourceCache resourceCache);

    void DisposeResources();

    void Show();

    void Hide();

    void DisposeContext();

    bool IsVisible();

    void HideFromCloseButton();

    void SetGoActive(bool active);

    void SetTransparency(float alpha);
}
