/*
 * Gives the passport's pages a common life cycle over a typed view. Init hands over the context
 * and the modal and SetView the view, both before the first Show or Hide. Derived pages attach
 * their handlers in OnShow and detach them in OnHide.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Passport.Views;

namespace Tilewind.Meta.Passport;

/// <summary>Drives one page of the passport.</summary>
public abstract class PassportTabController<TView> : IPassportTabController
    where TView : PassportTabView
{
    private bool _active;

    public PassportTabView View => InternalView;

    public int CurrentPageNumber { get; private set; }

    public bool CanBeFlipped => View.CanBeFlipped;

    protected TView InternalView { get; private set; } = null!;

    protected PassportModalController PassportModalController { get; private set; } = null!;

    protected Action? HideModal { get; private set; }

    protected Action? ResetHideCallback { get; private set; }

    public void Init(IContext context, Action hideModal, Action resetHideCallback, PassportModalController modal)
    {
        // This hook runs before the callbacks and the modal are stored, so an override cannot use
        // them yet.
        OnContextInitialized(context);
        (HideModal, ResetHideCallback, PassportModalController) = (hideModal, resetHideCallback, modal);
    }

    /// <summary>
    /// The cast throws if the view is not a TView.
    /// </summary>
    public void SetView(PassportTabView view) => InternalView = (TView)view;

    public bool IsActive() => _active;

    public void SetupPageNumber(int pageNumber)
    {
        CurrentPageNumber = pageNumber;
        View.SetupPageNumber(pageNumber);
    }

    public void Show()
    {
        _active = true;
        // Handlers are attached before the view shows itself.
        OnShow();
        View.Show();
    }

    public void PrepareForHideFlipping() => View.PrepareForHideFlipping();

    /// <summary>
    /// The modal also hides pages that were never shown, so an OnHide override must cope with
    /// nothing to undo.
    /// </summary>
    public void Hide()
    {
        View.OrNull()?.Hide();
        OnHide();
        _active = false;
    }

    public void Destroy() => (HideModal, ResetHideCallback) = (null, null);

    protected abstract void OnContextInitialized(IContext context);

    protected abstract void OnShow();

    protected abstract void OnHide();
}
