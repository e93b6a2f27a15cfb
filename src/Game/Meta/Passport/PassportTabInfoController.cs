/*
 * Handles the two buttons of the first page while it is shown. The badges button turns to the
 * achievements page. The name button opens the change of name and closes the passport, and the
 * handler of that modal's OnClose shows the passport again. Without a connection only a notice
 * appears and the passport stays open.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Passport.Views;
using Tilewind.Player.Views.ChangeName;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Passport;

/// <summary>The first page. The passport makes way for a change of name, and comes back afterwards.</summary>
public sealed class PassportTabInfoController : PassportTabController<PassportTabInfoView>
{
    private IModalsBuilder _modalsBuilder = null!;
    private GenericModalFactory _genericModalFactory = null!;
    private ChangeNameModalController? _changeNameModalController;

    protected override void OnContextInitialized(IContext context)
    {
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
    }

    protected override void OnShow()
    {
        OnHide();
        InternalView.BadgesClicked += BadgesClickedHandler;
        InternalView.ChangeNameClicked += ChangeNameClickedHandler;
    }

    protected override void OnHide()
    {
        InternalView.BadgesClicked -= BadgesClickedHandler;
        InternalView.ChangeNameClicked -= ChangeNameClickedHandler;
    }

    private void BadgesClickedHandler()
    {
        PassportModalController.LogTapEvent();
        PassportModalController.ShowAchievementsTab();
    }

    private void ChangeNameClickedHandler()
    {
        PassportModalController.LogTapEvent();
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            _genericModalFactory.ShowNoConnectionModal();
            return;
        }

        _changeNameModalController = _modalsBuilder.CreateModalView<ChangeNameModalController>(ModalsType.ChangeName)!;
        // Removing before adding leaves one subscription even if the builder returns the same
        // modal again.
        _changeNameModalController.OnClose -= ChangeNameModalCloseHandler;
        _changeNameModalController.OnClose += ChangeNameModalCloseHandler;
        _changeNameModalController.ShowModal(ShowMode.Delayed);
        HideModal?.Invoke();
    }

    private void ChangeNameModalCloseHandler()
    {
        // Detaching here lets one request for a change of name reopen the passport only once.
        _changeNameModalController!.OnClose -= ChangeNameModalCloseHandler;
        // An earlier tap on the badges may have left the achievements page as the one to open, so
        // the first page is chosen again.
        PassportModalController.Setup(PassportTab.Info);
        PassportModalController.ShowModal(ShowMode.Delayed);
    }
}
