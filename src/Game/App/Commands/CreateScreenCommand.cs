using Tilewind.App.Contexts;
using Tilewind.Ui.Views;

namespace Tilewind.App.Commands;

/// <summary>Makes the controller of the next screen.</summary>
public sealed class CreateScreenCommand : CommandBase
{
    private Func<IController?>? _createScreenOperation;
    private IController? _screenController;

    public CreateScreenCommand(Func<IController?> createScreenOperation)
    {
        _createScreenOperation = createScreenOperation;
        CommandCode = CommandCode.CreateScreenCommand;
    }

    public IController? GetController() => _screenController;

    /// <summary>Disposes the controller's context, and lets go of the controller and its factory.</summary>
    public void Unsubscribe()
    {
        _screenController?.DisposeContext();
        _screenController = null;
        _createScreenOperation = null;
    }

    protected override void CommandExecutionStart(IContext context)
    {
        _screenController = _createScreenOperation?.Invoke();
        CurrentStatus = CommandStatus.Success;
        Execute(context);
    }
}
