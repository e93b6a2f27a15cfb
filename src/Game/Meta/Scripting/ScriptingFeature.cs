using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Narrative;

namespace Tilewind.Meta.Scripting;

/// <summary>Conditions and named actions that the configuration refers to.</summary>
internal sealed class ScriptingFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new SimpleActionController());
}
