/*
 * Cleans the bundle cache in the background: Execute starts the task and returns, and the status
 * goes from Pending through Running to Success when the task ends, even by an exception. Debug
 * builds also track the environment type, and empty the whole cache when it has changed.
 */
using Tilewind.App.Commands;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Content.Bundles;

namespace Tilewind.App.Startup;

/// <summary>Deletes downloaded files that no version of the catalogue names any more.</summary>
public sealed class BundleCleanupCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        // A further call while the cleanup runs, or after it, does nothing.
        if (CurrentStatus != CommandStatus.Pending)
            return;

        CurrentStatus = CommandStatus.Running;
        CleanAsync(context).Forget();
    }

    private async Task CleanAsync(IContext context)
    {
        try
        {
            await CleanFilesAsync(context);
        }
        finally
        {
            // Leftover files only take up disk space, so a failure must not stop the start.
            CurrentStatus = CommandStatus.Success;
        }
    }

    private static async Task CleanFilesAsync(IContext context)
    {
        bool isDebugBuild = AppDefinesConverter.QzvDebugBuild;
        if (isDebugBuild)
            AppDefinesConverter.ReadLastSelectedEnvType();

        var files = new AssetBundleCacheFiles();
        await files.Init(
            context.Resolve<PersistentBundleManifestProvider>(),
            context.Resolve<IBundleInfoProvider>(),
            context.Resolve<IBundleManager>().Settings);

        if (isDebugBuild && AppDefinesConverter.WasEnvTypeChanged())
            files.CleanupAll();
        else
            files.CleanupUnused();

        // This is reached only if the cleanup did not throw, so after a failure the type is not
        // recorded.
        if (isDebugBuild)
            AppDefinesConverter.CacheLastUsedEnvType();
    }
}
