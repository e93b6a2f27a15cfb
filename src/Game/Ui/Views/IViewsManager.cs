using Tilewind.App;
using Tilewind.Core.Containers;

namespace Tilewind.Ui.Views;

/// <summary>Keeps one controller of each class, and its view once that is loaded.</summary>
public interface IViewsManager : ICoroutineExecutor
{
    /// <summary>The view if its object is in the scene already.</summary>
    IViewPresenter? TryGetCachedView<TController, TViewPresenter, TViewType>(TViewType type, TController ctrl)
        where TController : IController
        where TViewPresenter : class, IViewPresenter
        where TViewType : struct, Enum;

    /// <summary>Loads the view, or finds it in the scene.</summary>
    Task<TViewPresenter?> PreloadView<TController, TViewPresenter, TViewType>(TViewType type, TController ctrl)
        where TController : IController
        where TViewPresenter : class, IViewPresenter
        where TViewType : struct, Enum;

    TController GetOrCreateController<TController, TViewPresenter, TViewType>(One<TViewType> type)
        where TController : IController, new()
        where TViewPresenter : class, IViewPresenter
        where TViewType : struct, Enum;
}
