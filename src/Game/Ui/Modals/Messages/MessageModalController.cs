namespace Tilewind.Ui.Modals.Messages;

/// <summary>The base of the modals in which any feature says something. Their messages follow each other.</summary>
/// <remarks>
/// Each opener hears which button was pressed on its own message. The same message is not shown twice in a row: while it is
/// unanswered, further openers share the answer.
/// </remarks>
public abstract class MessageModalController<TViewPresenter> : QueuedModalsController<TViewPresenter, MessageShowing>
    where TViewPresenter : class, IMessageViewPresenter
{
    /// <summary>The message on the screen, until a button closes it, and those that wait.</summary>
    private readonly List<MessageShowing> _unanswered = [];

    /// <summary>The message of the last set-up, which the next <see cref="ShowModal"/> shows.</summary>
    protected MessageShowing Draft { get; set; } = new();

    public override bool CanBypassTransition() => true;

    public override void ShowModal(
        ShowMode showMode = ShowMode.Immediate, ModalSetupParamsBase? setupParams = null, bool playHaptic = true)
    {
        MessageShowing message = Draft;
        if (_unanswered.Find(message.SaysTheSame) is { } known)
        {
            known.Callback -= message.Callback;
            known.Callback += message.Callback;
        }
        else
        {
            _unanswered.Add(message);
            Enqueue(message, showMode, playHaptic);
        }

        // The message on the screen may lie behind modals that opened after a change of page, and holds this one up.
        if (Current is not null)
            ModalsBuilder.Show(this, uid: null, showMode, setupParams);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        _unanswered.Clear();
        Unsubscribe();
    }

    protected override void PrepareView(MessageShowing showing) =>
        View!.SetupView(showing.Title, showing.Description, showing.Buttons);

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
        _unanswered.Remove(Current!);
    }

    /// <summary>An opener may wait for the answer, so the message comes on the next screen instead.</summary>
    protected override void OnDropped(MessageShowing showing, ShowMode showMode)
    {
        if (IsReady())
            Enqueue(showing, showMode, playHaptic: false);
        else
            _unanswered.Remove(showing);
    }

    protected abstract void OnButtonClicked(int button);

    /// <summary>Tells the openers of a message which button has closed it. What they show next is a new message.</summary>
    protected void Answer(MessageShowing message, int button)
    {
        _unanswered.Remove(message);
        message.Callback?.Invoke(button);
    }

    private void Unsubscribe()
    {
        if (View is not null)
            View.OnButtonEvent -= OnButtonClicked;
    }
}
