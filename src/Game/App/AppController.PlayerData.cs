/*
 * Keeps services in step with the account's profile. SubscribeToAccount attaches two handlers to
 * the account manager: one shows or hides the loading view, the other rebinds player-dependent
 * services and updates the trophies.
 */
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Wallet;
using Tilewind.Player;

namespace Tilewind.App;

// Binding the services to the player's data, and rebinding them when the account changes.
public sealed partial class AppController
{
    private void SubscribeToAccount()
    {
        // Detaching first keeps each handler attached once, even when this method is called again.
        UnsubscribeFromAccount();
        _accountManager?.ProfileProcessingStateChanged += OnProfileProcessingStateChanged;
        _accountManager?.ProfileUpdated += OnProfileUpdated;
    }

    private void UnsubscribeFromAccount()
    {
        _accountManager?.ProfileProcessingStateChanged -= OnProfileProcessingStateChanged;
        _accountManager?.ProfileUpdated -= OnProfileUpdated;
    }

    private void OnProfileProcessingStateChanged(bool isProcessing) =>
        _appContext?.Resolve<GenericHudManager>().SetLoadingViewVisibility(isProcessing);

    private void OnProfileUpdated(IPlayer player)
    {
        // Before login completes, only the trophies are updated. Afterwards the setup runs first,
        // since the Init calls follow from the new player.
        if (_loginCompleted)
        {
            PreAppContextSetup(player);
            _appContext?.Resolve<ILivesManager>().Init();
            _appContext?.Resolve<IBoosterManager>().Init();
            _appContext?.Resolve<LuaManager>().RegisterManagers(NamedObjects.From(_appContext));
        }

        _accountManager!.Profile.UpdateTrophies(player);
    }
}
