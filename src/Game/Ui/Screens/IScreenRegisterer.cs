using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Binds screens to their controllers and views.</summary>
public interface IScreenRegisterer
{
    /// <summary>Registers a screen. The optional function returns a view that is already in the scene.</summary>
    IScreenRegisterer RegisterView<TController, TViewPresenter>(ScreenType type, Func<TViewPresenter>? viewConstructor = null)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter;

    /// <summary>Loads the view before the screen is first shown.</summary>
    Task PreloadView<TController, TViewPresenter>(ScreenType type)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter;
}
