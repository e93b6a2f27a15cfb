using Tilewind.Player.Login;

namespace Tilewind.App.Commands;

public static class SceneTransitionCommandFactory
{
    /// <summary>For a sign-in that changes who plays: the login comes first, then the game begins anew.</summary>
    public static CommandBase LoginAndRestartCommand()
    {
        var commands = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        commands.AddCommand(new SendLoginQuillmoorCommand(applyChangesImmediately: true));
        commands.AddCommand(new RestartGameCommand());
        return commands;
    }
}
