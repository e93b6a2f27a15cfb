using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.App.Startup;

/// <summary>Lets every feature bind its modals to their controllers and views.</summary>
public sealed class RegisterModalsCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var modals = (ModalsBuilder)context.Resolve<IModalsBuilder>();
        foreach (Feature feature in FeatureServices.All)
            feature.RegisterModals(modals);

        CurrentStatus = CommandStatus.Success;
    }
}
