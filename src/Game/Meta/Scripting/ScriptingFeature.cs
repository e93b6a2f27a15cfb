/*
 * Hands the scripting services to the application's contexts through hooks inherited from Feature:
 * the Lua manager at startup, the scene effects among the resource managers, and the named objects
 * and action controller as app services.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Scripting.Scenes;

namespace Tilewind.Meta.Scripting;

/// <summary>Conditions and named actions that the configuration refers to.</summary>
internal sealed class ScriptingFeature : Feature
{
    public override void AddStartupManagers(IIncrementalContext context) => context.AddServiceToRegister(new LuaManager());

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        var sceneEffects = new EpisodeSceneResourceManager();
        context.AddServiceToRegister<IEpisodeSceneResourceManager>(sceneEffects);
        // The list gets the very instance registered above, so both ways of reaching it share one
        // state.
        screenResources.Add(sceneEffects);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new NamedObjectsRegistration());
        context.AddServiceToRegister(new SimpleActionController());
    }
}
