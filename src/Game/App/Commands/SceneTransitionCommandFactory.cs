using Tilewind.Player.Login;

namespace Tilewind.App.Commands;

public static class SceneTransitionCommandFactory
{
    /// <summary>Creates the command for a sign-in that switches players: it logs in, then restarts the game.</summary>
    public static CommandBase LoginAndRestartCommand()
    {
        var commands = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        commands.AddCommand(new SendLoginQuillmoorCommand(applyChangesImmediately: true));
        commands.AddCommand(new RestartGameCommand());
        return commands;
    }
}
