/*
 * Runs the given action, if any, and reports success before calling the base method; if the action
 * throws, neither happens.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.Startup;

public sealed class CustomActionCommand(Action? action) : CommandBase
{
    private readonly Action? _action = action;

    public override void Execute(IContext context)
    {
        _action?.Invoke();
        CurrentStatus = CommandStatus.Success;
        base.Execute(context);
    }
}
