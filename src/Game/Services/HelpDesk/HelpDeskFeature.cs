using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Services.HelpDesk;

/// <summary>The help centre and the conversation with support.</summary>
internal sealed class HelpDeskFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<IHelpDeskManager>(new HelpDeskManager());
}
