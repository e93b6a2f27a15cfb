/*
 * Creates modal controllers on request and keeps them by modal type, so that a repeated request
 * gets the same one. InitializeByContext has to run first, because showing and hiding go through
 * the modals manager resolved there. ReleaseByContext disposes what was kept and empties the
 * cache.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

public sealed class ModalsBuilder : ViewsBuilder<ModalsType>, IModalsBuilder
{
    private readonly Dictionary<ModalsType, IController?> _cacheDict = [];
    private IModalsManager _modalsManager = null!;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _modalsManager = context.Resolve<IModalsManager>();
        Manager = _modalsManager;
    }

    public override void ReleaseByContext(IContext context)
    {
        base.ReleaseByContext(context);
        foreach (IController? ctrl in _cacheDict.Values)
        {
            // The view is reached through its controller, so it is disposed first.
            ctrl?.GetView?.DisposeResources();
            ctrl?.GetView?.DisposeContext();
            ctrl?.DisposeContext();
        }

        _cacheDict.Clear();
    }

    public void RegisterView<TController, TViewPresenter>(ModalsType type)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter =>
        Register<TController, TViewPresenter>(type);

    public TController? CreateModalView<TController>(ModalsType modalsType)
        where TController : class, IController
    {
        if (!_cacheDict.TryGetValue(modalsType, out IController? ctrl))
            _cacheDict[modalsType] = ctrl = CreateView<TController>(modalsType, null);

        // Throws if the type is already kept with a controller that is not a TController.
        return (TController?)ctrl;
    }

    public IController? TryCreateModalView(ModalsType modalsType)
    {
        if (_cacheDict.TryGetValue(modalsType, out IController? ctrl))
            return ctrl;

        ctrl = CreateView(modalsType, null);
        // Only a created controller is kept here, so a failed attempt is repeated at the next
        // call.
        if (ctrl is not null)
            _cacheDict[modalsType] = ctrl;

        return ctrl;
    }

    public void Show<TController>(TController ctrl, string? uid, ShowMode showMode, ModalSetupParamsBase? setupParams)
        where TController : IController =>
        _modalsManager.PushModal(ctrl, showMode, setupParams);

    public override void Hide<TController>(TController ctrl) => _modalsManager.HideModal(ctrl);

    /// <summary>
    /// The next request for this type creates its controller anew.
    /// </summary>
    protected override void OnViewMissing(ModalsType type) => _cacheDict.Remove(type);
}
