/*
 * Copies the preloaded HUD template into the scene while the application context is being filled,
 * then registers the two managers found on the copy's root, two plainly constructed managers and
 * the handler of the force-update popup.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Meta.Hud.AutoPopups;

namespace Tilewind.Meta.Hud;

/// <summary>The bars and buttons around the map, and its automatic popups.</summary>
internal sealed class HudFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        SceneObject template =
            globalContext.Resolve<GenericResourceProvider>().GetPreloaded<SceneObject>(GenericResKeys.HudPrefab)!;
        // Taking the parent makes the HUD a sibling of the engine container's object, not its
        // child.
        Transform? scene = globalContext.Resolve<IEngineContainer>().SceneObject.Transform.Parent;
        SceneObject hud = Templates.Copy(template, scene, active: true);
        context.AddServiceToRegister(hud.Get<GenericHudManager>()!);
        context.AddServiceToRegister(hud.Get<HudSlotsManager>()!);
        context.AddServiceToRegister(new AutoPopupManager());
        context.AddServiceToRegister(new HudIconsResourceManager());
        context.AddAutoPopupHandler(
            PriorityHandlerNames.ForceUpdate, static services => new ForceUpdateModalPriorityHandler(services));
    }
}
