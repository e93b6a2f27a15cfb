/*
 * Turns clicks on the full-screen button into OnSkipButtonPressed. The click handler is set at
 * creation and reads the event at each press, so the controller can subscribe and unsubscribe
 * between showings.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Episodes.Completion;

public sealed class TapToSkipModalViewPresenter : ModalsViewPresenter, ITapToSkipModalViewPresenter
{
    /// <summary>Covers the whole screen.</summary>
    [Authored]
    internal UiButton _button = null!;

    public event Action? OnSkipButtonPressed;

    protected override void OnCreated()
    {
        base.OnCreated();
        _button.ReplaceOnClick(() => OnSkipButtonPressed?.Invoke());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnSkipButtonPressed = null;
    }
}
