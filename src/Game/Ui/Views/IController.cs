using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Views;

/// <summary>The controller of one screen or modal.</summary>
public interface IController
{
    /// <summary>The view; null until it has been loaded.</summary>
    IViewPresenter? GetView { get; }

    void SetWalletWidgetState(WalletWidgetState state);

    void DisposeContext();

    void Show();

    void OnPostShow();

    void Hide();

    void Init(IContext context);

    bool IsReady();

    bool ShouldHideHud { get; }

    void OnDiscard();

    /// <summary>True when the player closed the view by its close button.</summary>
    bool ClosedIntentionally { get; }

    void Destroy();

    /// <summary>Whether the modal may appear during a transition or while modals are blocked.</summary>
    bool CanBypassTransition();
}
