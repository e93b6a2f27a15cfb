/*
 * Shows the save-progress modal when the network is reachable and the no-connection modal
 * otherwise, and does nothing for a player who is already signed in.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Offers the sign-in that saves the progress, unless the player is signed in.</summary>
public sealed class LoginThirdParty : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (context.Resolve<IAccountManager>().IsAnyPlatformLoggedIn)
            return;

        if (ConnectivityStatusManager.ConnectivityReachable)
            ActionModals.Show(context, ModalsType.SaveProgress, ShowMode.Immediate);
        else
            context.Resolve<GenericModalFactory>().ShowNoConnectionModal();
        // Reached on both branches, so an offline attempt counts as a visit too.
        MarkAsVisited(context, "LoginThirdParty");
    }
}
