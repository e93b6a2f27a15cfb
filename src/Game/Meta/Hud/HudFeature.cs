using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content.Resources;

namespace Tilewind.Meta.Hud;

/// <summary>The bars and buttons around the map, and its automatic popups.</summary>
internal sealed class HudFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new GenericHudManager());
        context.AddServiceToRegister(new AutoPopupManager());
        context.AddServiceToRegister(new HudIconsResourceManager());
    }
}
