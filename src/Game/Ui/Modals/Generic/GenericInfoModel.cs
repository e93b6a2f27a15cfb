namespace Tilewind.Ui.Modals.Generic;

/// <summary>The behaviour of one feature's info modal. Open it with <see cref="GenericModals.ShowInfo"/>.</summary>
public abstract class GenericInfoModel : BaseGenericModalModel<GenericInfoModalConfig>
{
    public override bool KeepLoadedInMemory => true;

    public virtual bool CloseOnPrimaryButton => true;

    /// <summary>If true, the countdown shows its finished text.</summary>
    public virtual bool IsTimerFinished => false;

    /// <summary>Asked once a second while the countdown shows. False takes the primary button away.</summary>
    public virtual bool OffersPrimaryButton => true;

    /// <summary>Set when the model is opened.</summary>
    protected IModalControllerFacade ModalController { get; private set; } = null!;

    /// <summary>Set before <c>OnSetupContent</c> and <c>OnShow</c> run.</summary>
    protected IModalViewFacade ModalView { get; private set; } = null!;

    public void Setup(IModalControllerFacade controller) => ModalController = controller;

    public void Setup(IModalViewFacade view) => ModalView = view;

    public virtual TimeSpan GetTimerRemainingTime() => TimeSpan.Zero;

    /// <summary>Called once a second while the countdown shows that the time is up.</summary>
    public virtual void OnTimeUp()
    {
    }

    public virtual void PrimaryButtonHandler()
    {
    }

    /// <summary>The controller hides the modal after this has run.</summary>
    public virtual void InfoButtonHandler()
    {
    }

    /// <summary>Shows this model again once no other modal is open. Use it as the hide callback of a tutorial.</summary>
    protected void TutorialModalHiddenHandler() => ModalController.Show(this, ShowMode.Delayed);
}
