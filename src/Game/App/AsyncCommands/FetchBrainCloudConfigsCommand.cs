using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config;

namespace Tilewind.App.AsyncCommands;

/// <summary>Asks the backend for the configuration rows that operators have overridden.</summary>
public sealed class FetchBrainCloudConfigsCommand : CommandBase
{
    private BrainCloudManager _brainCloudManager = null!;
    private IConfig _config = null!;

    /// <summary>Sends the request without making the queue wait for the reply.</summary>
    protected override void CommandExecutionStart(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        CurrentStatus = CommandStatus.Success;
        _brainCloudManager.LoadConfigs(
            OnLoaded, static () => QzvDebug.LogError(LogCat.Config, "Failed to fetch braincloud properties"));
    }

    private void OnLoaded(BCLoadConfigs answer)
    {
        if (answer.GlobalProperties is { Count: > 0 } properties)
            _config.UpdateBrainCloudConfigOverrides(properties);
    }
}
