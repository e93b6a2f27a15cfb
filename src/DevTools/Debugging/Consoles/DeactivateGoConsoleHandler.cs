/*
 * Binds the shared switching logic, set to off, to deactgo.
 */
namespace Tilewind.DevTools.Debugging.Consoles;

internal sealed class DeactivateGoConsoleHandler() : SwitchGoConsoleHandler(activates: false, "turned off", "set inactive")
{
    public override string CommandName => "deactgo";
}
