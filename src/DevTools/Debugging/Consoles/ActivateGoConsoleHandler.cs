/*
 * Binds the shared switching logic, set to on, to actgo.
 */
namespace Tilewind.DevTools.Debugging.Consoles;

internal sealed class ActivateGoConsoleHandler() : SwitchGoConsoleHandler(activates: true, "set active", "set active")
{
    public override string CommandName => "actgo";
}
