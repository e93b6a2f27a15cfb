/*
 * Initialises the theme manager with the context, in which IThemeManager must already be
 * registered, and succeeds at once.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Ui.Themes;

namespace Tilewind.App.Startup;

public sealed class InitThemeManagerCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        context.Resolve<IThemeManager>().Initialize(context);
        CurrentStatus = CommandStatus.Success;
    }
}
