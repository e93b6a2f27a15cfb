using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Passport.Views;
using Tilewind.Player.Views.ChangeName;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Passport;

public sealed class PassportTabInfoController(PassportTabInfoView view, PassportModalController modal, IContext context)
    : PassportTabController(view, modal)
{
    private ChangeNameModalController? _changeNameModalController;

    protected override void Subscribe()
    {
        view.BadgesClicked += BadgesClickedHandler;
        view.ChangeNameClicked += ChangeNameClickedHandler;
    }

    protected override void Unsubscribe()
    {
        view.BadgesClicked -= BadgesClickedHandler;
        view.ChangeNameClicked -= ChangeNameClickedHandler;
    }

    private void BadgesClickedHandler()
    {
        PassportModalController.LogTapEvent();
        PassportModalController.FlipDown();
    }

    private void ChangeNameClickedHandler()
    {
        PassportModalController.LogTapEvent();
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            context.Resolve<GenericModalFactory>().ShowNoConnectionModal();
            return;
        }

        _changeNameModalController =
            context.Resolve<IModalsBuilder>().CreateModalView<ChangeNameModalController>(ModalsType.ChangeName)!;
        _changeNameModalController.OnClose -= ChangeNameModalCloseHandler;
        _changeNameModalController.OnClose += ChangeNameModalCloseHandler;
        _changeNameModalController.ShowModal(ShowMode.Delayed);
        PassportModalController.Hide();
    }

    private void ChangeNameModalCloseHandler()
    {
        _changeNameModalController!.OnClose -= ChangeNameModalCloseHandler;
        context.Resolve<PassportManager>().ShowInfo(ShowMode.Delayed);
    }
}
