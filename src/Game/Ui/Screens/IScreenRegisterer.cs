using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Tells which controller and view make a screen.</summary>
public interface IScreenRegisterer
{
    /// <summary>The optional function gives a view that is in the scene already.</summary>
    IScreenRegisterer RegisterView<TController, TViewPresenter>(ScreenType type, Func<TViewPresenter>? viewConstructor = null)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter;

    /// <summary>Loads the view before the screen is first shown.</summary>
    Task PreloadView<TController, TViewPresenter>(ScreenType type)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter;
}
