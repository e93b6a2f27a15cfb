using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Debug.Consoles;

namespace Tilewind.App.Startup;

/// <summary>Loads the console of debug builds. The game starts even if that fails.</summary>
public sealed class LoadDebugConsoleCommand : CommandBase
{
    private const string TemplateName = "DebugManagers";

    protected override void CommandExecutionStart(IContext context)
    {
        LoadAsync((IIncrementalContext)context).Forget();
    }

    private async Task LoadAsync(IIncrementalContext context)
    {
        try
        {
            SceneObject root = context.Resolve<IEngineContainer>().SceneObject;
            IAssetLoaded<SceneObject>? loaded = await context.Resolve<IAssetsManager>().LoadAsync<SceneObject>(TemplateName);
            if (loaded?.Get() is not { } template)
                throw new InvalidOperationException($"There is no template {TemplateName}");

            SceneObject managers = Templates.Copy(template, root.Transform.Parent, active: true);
            context.AddServiceToRegister(new InputConsole());
            context.AddServiceToRegister(managers.GetInChildren<InputConsoleView>(includeInactive: true)!);
            context.RegisterContext();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
        finally
        {
            CurrentStatus = CommandStatus.Success;
        }
    }
}
