/*
 * Connects a GenericInfoModel with the shared info view. SetupAndShow gives the model this
 * controller and leaves the showing to the base class; while subscribed, the view's button events
 * come back here and go on to the current Model. The model reaches back through
 * IModalControllerFacade to float texts, show a model or hide the modal.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>The intro and info modal that features fill with a <see cref="GenericInfoModel"/>.</summary>
public sealed class GenericInfoModalController
    : BaseGenericModalController<IGenericInfoViewPresenter, GenericInfoModel, GenericInfoModalConfig>, IModalControllerFacade
{
    private IOverlayDialogManager _overlayDialogManager = null!;

    public GenericInfoModalController SetupAndShow(GenericInfoModel model, ShowMode showMode)
    {
        // Comes before the showing, so that ModalController is set when the model's own callbacks
        // run.
        model.Setup(this);
        SetupAndShowModel(model, showMode);
        return this;
    }

    public void ShowFloatingText(string textId, params object[] args) =>
        _overlayDialogManager.ShowFloatingText(View?.FloatingTextAnchor, textId, args);

    public void Show(GenericInfoModel model, ShowMode showMode) => SetupAndShow(model, showMode);

    public void TriggerHide() => HideModal();

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        View!.ActionButtonClicked += ActionButtonHandler;
        View.InfoButtonClicked += InfoButtonClickedHandler;
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        if (View is null)
            return;

        View.ActionButtonClicked -= ActionButtonHandler;
        View.InfoButtonClicked -= InfoButtonClickedHandler;
    }

    private void ActionButtonHandler()
    {
        if (Model is not { } model)
            return;

        // The tap that wakes the computer can come before the button goes.
        if (!model.OffersPrimaryButton)
        {
            model.OnTimeUp();
            return;
        }

        model.PrimaryButtonHandler();
        // The handler may have put another model in place, so the tap closes the modal only if the
        // same model is still current.
        if (model == Model && model.CloseOnPrimaryButton)
            OnCloseButtonClicked();
    }

    private void InfoButtonClickedHandler()
    {
        Model?.InfoButtonHandler();
        HideModal();
    }
}
