using Tilewind.App.Contexts;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>A modal that many features share. It keeps each request as a showing, and shows them in turn.</summary>
/// <remarks>
/// The modals manager drops a push of a controller that is shown or queued, so the showings wait here. A showing waits from
/// <see cref="Enqueue"/> until the manager shows the controller, is <see cref="Current"/> until the modal has hidden, and then
/// makes way for the next. Immediate showings go before delayed ones.
/// </remarks>
public abstract class QueuedModalsController<TViewPresenter, TShowing> : BaseModalsController<TViewPresenter>
    where TViewPresenter : class, IViewPresenter
    where TShowing : class
{
    private readonly List<(TShowing Showing, ShowMode Mode)> _waiting = [];
    private IModalsManager _modalsManager = null!;
    private bool _isHiding;
    private bool _isWatchingQueue;

    /// <summary>The showing on the screen, or null.</summary>
    protected TShowing? Current { get; private set; }

    /// <summary>The showing that comes next, or null.</summary>
    protected TShowing? Next => _waiting.Count > 0 ? _waiting[NextIndex].Showing : null;

    private int NextIndex => Math.Max(0, _waiting.FindIndex(static entry => entry.Mode == ShowMode.Immediate));

    public override void Show()
    {
        if (Current is not null)
            return;

        if (Next is not { } next)
        {
            ModalsBuilder.Hide(this);
            return;
        }

        _waiting.RemoveAt(NextIndex);
        Current = next;
        try
        {
            PrepareView(next);
            base.Show();
        }
        catch
        {
            HideModal();
            throw;
        }
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        _waiting.Clear();
        Current = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _modalsManager = context.Resolve<IModalsManager>();
    }

    /// <summary>Runs just before the view becomes visible for a showing.</summary>
    protected virtual void PrepareView(TShowing showing)
    {
    }

    /// <summary>Runs when the modals manager has dropped a waiting showing, as a screen change does.</summary>
    protected abstract void OnDropped(TShowing showing, ShowMode showMode);

    protected void Enqueue(TShowing showing, ShowMode showMode, bool playHaptic)
    {
        _waiting.Add((showing, showMode));
        if (Current is null)
            Push(playHaptic);
    }

    /// <summary>Removes a showing that still waits. Returns false if it does not wait.</summary>
    protected bool Withdraw(TShowing showing)
    {
        if (_waiting.RemoveAll(entry => entry.Showing == showing) == 0)
            return false;

        if (_waiting.Count == 0 && Current is null)
            ModalsBuilder.Hide(this);

        return true;
    }

    /// <summary>Ends the current showing. Without one, or while it is already ending, nothing happens.</summary>
    protected override void HideModal()
    {
        if (Current is null || _isHiding)
            return;

        _isHiding = true;
        try
        {
            base.HideModal();
        }
        finally
        {
            _isHiding = false;
            Current = null;
            if (_waiting.Count > 0)
                Push(playHaptic: false);
        }
    }

    private void Push(bool playHaptic)
    {
        base.ShowModal(_waiting[NextIndex].Mode, setupParams: null, playHaptic);
        if (!_isWatchingQueue && Current is null)
            WatchQueue().Forget();
    }

    /// <summary>The manager empties its queues silently, so this checks each frame that the push still waits.</summary>
    private async Task WatchQueue()
    {
        _isWatchingQueue = true;
        do
        {
            await Frames.Next();
        }
        while (Current is null && _modalsManager.IsShowingModal(GetType(), includingQueue: true));

        _isWatchingQueue = false;
        if (Current is not null)
            return;

        (TShowing, ShowMode)[] dropped = [.. _waiting];
        _waiting.Clear();
        foreach ((TShowing showing, ShowMode mode) in dropped)
            OnDropped(showing, mode);
    }
}
