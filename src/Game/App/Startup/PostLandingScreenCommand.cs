/*
 * Starts the PoiCacheFiles with the coroutine executor and succeeds at once, so the start does not
 * wait for the copying.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Content.Images;

namespace Tilewind.App.Startup;

/// <summary>Starts copying the packaged pictures in the background.</summary>
public sealed class PostLandingScreenCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context)
    {
        new PoiCacheFiles().Initialize(context.Resolve<ICoroutineExecutor>());
        CurrentStatus = CommandStatus.Success;
    }
}
