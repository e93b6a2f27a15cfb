/*
 * Lets the features add their initial managers, then initialises the account manager
 * asynchronously. Execute starts this once, and StartAsync sets the final status when the account
 * is ready or a step has thrown.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Core.Bus;
using Tilewind.Core.Ticks;
using Tilewind.Player;
using Tilewind.Player.Account;
using Tilewind.Ui.Transitions;

namespace Tilewind.App.Startup;

/// <summary>Creates the player's services and waits for the account, without a time-out.</summary>
public sealed class InitialManagersCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        // A repeated call while the work is running must not add the services a second time.
        if (CurrentStatus != CommandStatus.Pending)
            return;

        CurrentStatus = CommandStatus.Running;
        StartAsync((IIncrementalContext)context).Forget();
    }

    private async Task StartAsync(IIncrementalContext context)
    {
        try
        {
            context.Resolve<ITickSystem>().Add((GameMessenger)context.Resolve<IGameMessenger>());
            FeatureServices.AddInitialManagers(context);
            var accountManager = (AccountManager)context.Resolve<IAccountManager>();
            // Subscribed before Init, so that account messages sent during the initialisation
            // already arrive.
            GameMessengerBus.Subscribe<AccountManagerMessage>(accountManager);
            await accountManager.Init(context);
            // Reached only when the account is ready, and still part of the command: a failure
            // here makes it fail too.
            context.Resolve<TransitionManager>().Preload();
            CurrentStatus = CommandStatus.Success;
        }
        catch (Exception failure)
        {
            // Nothing else would end the command.
            StatusMessage = failure.Message;
            CurrentStatus = CommandStatus.Failure;
            throw;
        }
    }
}
