namespace Tilewind.Ui.Modals.Messages;

/// <summary>Shows a message, and reports to the opener which button was pressed.</summary>
public sealed class GenericModalController : BaseModalsController<IGenericModalViewPresenter>
{
    private bool _autocloseOnOk;
    private Action<int>? _callback;

    public override bool CanBypassTransition() => true;

    public void SetupWithOkAndClose(string title, string description, Action<int>? callback, bool autocloseOnOk)
    {
        _autocloseOnOk = autocloseOnOk;
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeClose);
    }

    public void SetupWithClose(string title, string description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeClose);

    public void SetupWithOkButton(string title, string description, Action<int>? callback, bool autocloseOnOk)
    {
        _autocloseOnOk = autocloseOnOk;
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk);
    }

    public void SetupWithOkButtonOnly(string title, string description, Action<int>? callback, bool autocloseOnOk)
    {
        _autocloseOnOk = autocloseOnOk;
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOkOnly);
    }

    /// <summary>Marks OK as an action that loses something. Call it after the setup.</summary>
    public void WarnOfLoss(string actionTextId) => DoWhenReady(() => View!.WarnOfLoss(actionTextId));

    /// <summary>Shows a message about a failed download, whose only button repeats it.</summary>
    public void SetupWithRetry(string title, string description, Action retry)
    {
        _autocloseOnOk = true;
        Setup(title, description, _ => retry(), GenericStatusButtonTypes.ButtonTypeOkOnly);
        DoWhenReady(() => View!.OfferRetry());
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.OnButtonEvent -= OnButtonClicked;
        View.OnButtonEvent += OnButtonClicked;
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (View is not null)
            View.OnButtonEvent -= OnButtonClicked;
    }

    private void Setup(string title, string description, Action<int>? callback, GenericStatusButtonTypes buttons)
    {
        _callback = callback;
        DoWhenReady(() => View!.SetupView(title, description, buttons));
    }

    private void OnButtonClicked(int button)
    {
        Action<int>? callback = _callback;
        bool isOk = button == GenericModalFactory.OkButton;
        if (button == GenericModalFactory.CloseButton)
            HideModal();

        callback?.Invoke(button);
        if (isOk && (callback is null || _autocloseOnOk))
            HideModal();
    }
}
