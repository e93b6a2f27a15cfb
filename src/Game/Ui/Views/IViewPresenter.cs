using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.Ui.Views;

/// <summary>What a controller sees of its screen or modal.</summary>
public interface IViewPresenter
{
    /// <summary>The view was closed by the player.</summary>
    event Action? OnCloseClicked;

    /// <summary>The close button was tapped; the view is still there.</summary>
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
