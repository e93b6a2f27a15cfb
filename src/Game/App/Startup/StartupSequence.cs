/*
 * Yields the start-up commands one by one, alone or grouped by the helpers Batch and Sequence.
 * Their order carries dependencies, since many commands resolve services that an earlier one has
 * registered in the shared context. As this is an iterator, each command is constructed only when
 * the caller's enumeration reaches it.
 */
using Tilewind.App.Commands;
using Tilewind.App.Constants;

namespace Tilewind.App.Startup;

/// <summary>Lists the commands that start the game, in their order.</summary>
internal sealed class StartupSequence(AppController root, StartupServices services, GameSetup game)
{
    public IEnumerable<CommandBase> CreateCommands()
    {
        yield return new SocialAuthInitializerCommand();
        yield return new LoadVitalConfigsCommand(services.ConfigsLoader);
        yield return Batch(
            new InitialAssetBundleCommand(),
            new LoadPriorityManagersCommand(root._transitionManager, root._screensManager, root._modalsManager));
        // Screens must be bound before ShowLoadingScreenCommand, which opens one of them.
        yield return Batch(new RegisterModalsCommand(), new RegisterScreensCommand(root._loadingScreenViewPresenter));
        yield return new LoadPriorityResourcesCommand();
        yield return new ShowLoadingScreenCommand();
        yield return new AttConsentCommand();
        yield return new RegisterAnalyticsCommand();
        yield return new BootstrapCommand(game.NotificationEnablingRequestedhandler, game.OnConfigLoaded);
        // Registers the RpcCommandManager that the next command resolves; swapping the two would
        // make that lookup come too early.
        yield return new SetupRpcCommand();
        yield return new StartConfigLoaderCommand();
        yield return new SetupUserRelatedCommand();
        // Commands below this point may count on a loaded configuration, while those above may
        // not.
        yield return new WaitForConfigWillBeLoaded();
        yield return new StartupManagersCommand();
        // The debug commands join the list only in builds or runs where this switch is on.
        if (AppDefinesConverter.QzvLog)
        {
            yield return new LoadDebugConsoleCommand();
            yield return new LoadDebugManagersCommand();
        }

        yield return new InitialManagersCommand();
        yield return new LoadStartupObjectsCommand();
        yield return new RegisterNotificationsCommand();
        yield return new RegisterGlobalContextCommand();
        yield return new MergeBundleConfigsCommand();
        yield return new ExecuteOnConfigLoadedCommand();
        // The sequence counts as one member of the batch, which keeps the audio setup behind the
        // generic resources while the batch treats its other members separately.
        yield return Batch(
            Sequence(new LoadGenericResourcesCommand(), new AudioSetupCommand()),
            new InitThemeManagerCommand(),
            new BundleCleanupCommand());
        yield return new PostLandingScreenCommand();
        yield return new CustomActionCommand(game.Login);
        yield return new WaitingForChangeScreenCommand();
    }

    /// <summary>
    /// Accepts a CommandsSequence as well as single commands, so groups can be nested.
    /// </summary>
    private static CommandsBatch Batch(params ReadOnlySpan<CommandBase> commands)
    {
        var batch = new CommandsBatch(track: true);
        foreach (CommandBase command in commands)
            batch.AddCommand(command);

        return batch;
    }

    private static CommandsSequence Sequence(params ReadOnlySpan<CommandBase> commands)
    {
        var sequence = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        foreach (CommandBase command in commands)
            sequence.AddCommand(command);

        return sequence;
    }
}
