using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Content.Images;

namespace Tilewind.App.Startup;

/// <summary>Lets the pictures that came with the game be copied while the player plays.</summary>
public sealed class PostLandingScreenCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context)
    {
        new PoiCacheFiles().Initialize(context.Resolve<ICoroutineExecutor>());
        CurrentStatus = CommandStatus.Success;
    }
}
