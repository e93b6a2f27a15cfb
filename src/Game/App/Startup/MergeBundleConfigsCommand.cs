/*
 * Initialises the BundlesConfigUpdater with the context, in which it must already be registered,
 * and succeeds at once.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;

namespace Tilewind.App.Startup;

public sealed class MergeBundleConfigsCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        context.Resolve<BundlesConfigUpdater>().Initialize(context);
        CurrentStatus = CommandStatus.Success;
    }
}
