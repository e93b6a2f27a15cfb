/*
 * Hands the current player to the services that hold player data. GameSetup subscribes first and
 * calls Bind after the login; from then on, each profile update binds the new player again and
 * refreshes what the running game derived from the old one.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.App.Startup;

/// <summary>
/// Binds the services that keep a part of the player, and binds them again when a server copy has replaced the player.
/// </summary>
internal sealed class PlayerBinding(StartupServices startup, LoadedServices services)
{
    /// <summary>
    /// False until the first Bind has completed; before that, a profile update only brings the
    /// trophies up to date.
    /// </summary>
    private bool _isBound;

    public WalletManager Wallet { get; } = new();

    public void Subscribe()
    {
        services.Accounts.ProfileProcessingStateChanged += OnProfileProcessingStateChanged;
        services.Accounts.ProfileUpdated += OnProfileUpdated;
    }

    public void Unsubscribe()
    {
        services.Accounts.ProfileProcessingStateChanged -= OnProfileProcessingStateChanged;
        services.Accounts.ProfileUpdated -= OnProfileUpdated;
    }

    public void Bind(IPlayer player)
    {
        IContext context = startup.Context;
        services.Locations.Init(
            services.Localization, startup.Config, context.Resolve<ILevelsOrderingManager>(), services.Players);
        // The wallet and the player manager refer to each other, so each is initialised with the
        // other one. The wallet object stays the same across binds.
        Wallet.Init(services.Players, context.Resolve<AnalyticsPropertiesMonitor>());
        services.Players.Init(Wallet, startup.Serializer);
        context.Resolve<TimeManager>().InstallDate = player.PlayerDO.InstallDate;
        services.Bundles.CheckRemainingBundleNeedToBeDownloaded();
        PlayerProfileLocal.SetupPlayerManager(services.Players);
        _isBound = true;
    }

    /// <summary>
    /// Does nothing while there is no running game, and so no HUD to show the state.
    /// </summary>
    private void OnProfileProcessingStateChanged(bool isProcessing) =>
        services.Game?.Resolve<GenericHudManager>().SetLoadingViewVisibility(isProcessing);

    private void OnProfileUpdated(IPlayer player)
    {
        if (_isBound)
        {
            Bind(player);
            // Needs the locations that Bind has just initialised for the new player.
            MoveLoadedLevel();
            services.Game?.Resolve<ILivesManager>().Init();
            services.Game?.Resolve<IBoosterManager>().Init();
            // Registers the game's objects with the scripts again, after lives and boosters have
            // been initialised for the new player.
            services.Game?.Resolve<LuaManager>().RegisterManagers(NamedObjects.From(services.Game));
        }

        services.Accounts.Profile.UpdateTrophies(player);
    }

    /// <summary>The level that the player is about to play was loaded for the former player, for whom a win would count.</summary>
    private void MoveLoadedLevel()
    {
        // The state is replaced only if both the loaded level and its counterpart in the new
        // locations are in the play-only stage. With no current level, no counterpart or another
        // stage, nothing changes.
        if (services.Players.CurrentLevel is { Stage: LevelHelper.PlayOnlyStage } level
            && services.Locations.GetLevelState(level.LevelUid) is { Stage: LevelHelper.PlayOnlyStage } state)
            level.SetState(state);
    }
}
