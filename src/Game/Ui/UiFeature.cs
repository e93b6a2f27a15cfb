using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Popups;

namespace Tilewind.Ui;

/// <summary>The modals and overlays that belong to no single feature.</summary>
internal sealed class UiFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<GenericModalController, IGenericModalViewPresenter>(ModalsType.GenericModal);
        modals.RegisterView<NoConnectionModalController, INoConnectionModalViewPresenter>(ModalsType.NoConnectionModal);
        modals.RegisterView<CityLoadingModalController, ICityLoadingModalViewPresenter>(ModalsType.CityLoading);
        modals.RegisterView<ComingSoonModalController, IComingSoonModalViewPresenter>(ModalsType.ComingSoon);
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister<IInputManager>(new InputManager());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<IOverlayDialogManager>(new OverlayDialogManager(globalContext.Resolve<PopupManager>()));
}
