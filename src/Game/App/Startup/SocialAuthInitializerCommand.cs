using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Player.Login;

namespace Tilewind.App.Startup;

/// <summary>Starts the sign-in at other services; the game does not wait for it.</summary>
public sealed class SocialAuthInitializerCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context)
    {
        try
        {
            context.Resolve<ISignInManager>().Initialize().Forget();
        }
        catch (Exception failure)
        {
            QzvDebug.LogErrorFormat(LogCat.Login, "Failed to initialize social authentication manager: {0}", failure);
        }

        CurrentStatus = CommandStatus.Success;
    }
}
