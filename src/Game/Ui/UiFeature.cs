/*
 * Registers shared interface parts through three overrides of Feature. The modal registrations tie
 * a controller type and a view presenter type to a ModalsType key, while the other two overrides
 * add an input manager and an overlay dialog manager to the contexts they receive. The input
 * manager is created here, but the overlay dialog manager is taken from existing scene objects.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Rewards;

namespace Tilewind.Ui;

/// <summary>The modals and overlays that belong to no single feature.</summary>
internal sealed class UiFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        // The presenter type must suit its controller, and the key is what identifies the pair, so
        // a new modal needs its own ModalsType value.
        modals.RegisterView<GenericModalController, IGenericModalViewPresenter>(ModalsType.GenericModal);
        modals.RegisterView<NoConnectionModalController, INoConnectionModalViewPresenter>(ModalsType.NoConnectionModal);
        modals.RegisterView<CityLoadingModalController, ICityLoadingModalViewPresenter>(ModalsType.CityLoading);
        modals.RegisterView<ComingSoonModalController, IComingSoonModalViewPresenter>(ModalsType.ComingSoon);
        modals.RegisterView<ConfirmationModalController, IConfirmationModalViewPresenter>(ModalsType.ConfirmationModal);
        modals.RegisterView<NotEnoughStarsController, INotEnoughStarsViewPresenter>(ModalsType.NotEnoughStarsModal);
        modals.RegisterView<GenericInfoModalController, IGenericInfoViewPresenter>(ModalsType.GenericInfoModal);
        modals.RegisterView<GenericTutorialModalController, IGenericTutorialViewPresenter>(ModalsType.GenericTutorialModal);
        modals.RegisterView<CurrenciesRewardModalController, ICurrenciesRewardModalViewPresenter>(
            ModalsType.CurrenciesRewardModal);
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister<IInputManager>(new InputManager());

    /// <summary>
    /// PopupManager must already be resolvable from the global context, and its object must have an
    /// OverlayDialogManager in its hierarchy; the null-forgiving operator performs no check at run
    /// time.
    /// </summary>
    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<IOverlayDialogManager>(
            globalContext.Resolve<PopupManager>().SceneObject.GetInChildren<OverlayDialogManager>()!);
}
