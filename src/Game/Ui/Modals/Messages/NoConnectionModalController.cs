namespace Tilewind.Ui.Modals.Messages;

/// <summary>Says that the game needs the internet. Every button closes it.</summary>
public sealed class NoConnectionModalController : BaseModalsController<INoConnectionModalViewPresenter>
{
    private Action<int>? _callback;

    public override bool CanBypassTransition() => true;

    public override void DisposeContext()
    {
        base.DisposeContext();
        _callback = null;
        Unsubscribe();
    }

    public void SetupWithOkAndClose(string? title, string? description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeClose);

    public void SetupWithClose(string? title, string? description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeClose);

    public void SetupWithOkButton(string? title, string? description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk);

    protected override void OnShow()
    {
        base.OnShow();
        Unsubscribe();
        View!.OnButtonEvent += OnButtonClicked;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    private void Setup(string? title, string? description, Action<int>? callback, GenericStatusButtonTypes buttons)
    {
        _callback = callback;
        DoWhenReady(() => View!.SetupView(title, description, buttons));
    }

    private void OnButtonClicked(int button) => _callback?.Invoke(button);

    private void Unsubscribe()
    {
        if (View is not null)
            View.OnButtonEvent -= OnButtonClicked;
    }
}
