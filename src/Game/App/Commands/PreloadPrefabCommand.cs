/*
 * Turns the asynchronous load of one named SceneObject into a command that the runners can poll.
 * Execute starts LoadAsync once and returns; LoadAsync later sets the final status.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.App.Commands;

/// <summary>Loads a template, so that it is there when it is needed.</summary>
public sealed class PreloadPrefabCommand : CommandBase
{
    private readonly string _name;

    public PreloadPrefabCommand(string name)
    {
        _name = name;
        MaxExecutionTimeInternal = 50;
    }

    public override void Execute(IContext context)
    {
        // Runners call Execute repeatedly until the command is finished. Leaving Pending before
        // the load starts keeps later calls from starting a second one.
        if (CurrentStatus != CommandStatus.Pending)
            return;

        CurrentStatus = CommandStatus.Running;
        LoadAsync(context).Forget();
    }

    private async Task LoadAsync(IContext context)
    {
        bool isLoaded = false;
        try
        {
            // A null result or an object that is not alive compares as not true and ends in
            // Failure, as does an exception, because isLoaded then stays false.
            isLoaded = (await context.Resolve<IAssetsManager>().LoadAsync<SceneObject>(_name))?.Get().IsAlive() == true;
        }
        finally
        {
            CurrentStatus = isLoaded ? CommandStatus.Success : CommandStatus.Failure;
            base.Execute(context);
        }
    }
}
