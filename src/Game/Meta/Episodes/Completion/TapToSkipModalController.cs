using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

/// <summary>Makes the whole screen a button that skips the tasks of a scene while they play one after another.</summary>
public sealed class TapToSkipModalController : BaseModalsController<ITapToSkipModalViewPresenter>
{
    /// <summary>Its handlers are dropped when the modal hides, so they are added before every showing.</summary>
    public event Action? OnSkipButtonPressed;

    public override bool CanBypassTransition() => true;

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
    }

    /// <summary>Plays no sound, because the modal shows only a line of text.</summary>
    protected override void PlayOpenningSound()
    {
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.OnSkipButtonPressed -= OnSkipped;
        View.OnSkipButtonPressed += OnSkipped;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    private void OnSkipped()
    {
        Action? handlers = OnSkipButtonPressed;
        Hide();
        handlers?.Invoke();
    }

    private void Unsubscribe()
    {
        View?.OnSkipButtonPressed -= OnSkipped;
        OnSkipButtonPressed = null;
    }
}
