/*
 * Creates the services behind screens, modals, texts, ticks and cached resources, and registers
 * them together with the three managers passed to the constructor. The work is done in one go:
 * resolve what is needed, create and prepare the new objects, register them all, then run the
 * steps that need the finished context. The context must be an incremental one and already hold
 * the coroutine executor, the engine container, the asset manager and the configuration.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Core.Ticks;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rotation;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.App.Startup;

/// <summary>Registers the services that screens and modals need.</summary>
public sealed class LoadPriorityManagersCommand(
    TransitionManager transitionManager, ScreensManager screensManager, ModalsManager modalsManager) : CommandBase
{
    private readonly TransitionManager _transitionManager = transitionManager;
    private readonly ScreensManager _screensManager = screensManager;
    private readonly ModalsManager _modalsManager = modalsManager;

    protected override void CommandExecutionStart(IContext context)
    {
        AddServices((IIncrementalContext)context);
        CurrentStatus = CommandStatus.Success;
    }

    private void AddServices(IIncrementalContext context)
    {
        var routines = context.Resolve<ICoroutineExecutor>();
        var root = context.Resolve<IEngineContainer>();
        var assets = context.Resolve<IAssetsManager>();
        // Taken from the root if it is already there, so a second run does not add another
        // component.
        var commands = root.SceneObject.GetOrAdd<ScreenCommandManager>();
        var screensBuilder = new ScreensBuilder();
        var ticks = new UpdateTickSystem();
        var texts = new LocalizationManager(routines);
        // The texts get their configuration before they are registered, so whoever resolves them
        // finds it set. GameSetup sets it again after the configuration has loaded.
        texts.SetConfig(context.Resolve<IConfig>(), null);

        var orientation = root.SceneObject.GetOrAdd<OrientationTracker>();
        orientation.Init(_screensManager);

        context.AddServiceToRegister<IOrientationTracker>(orientation);
        context.AddServiceToRegister<IScreensManager>(_screensManager);
        context.AddServiceToRegister<IModalsManager>(_modalsManager);
        context.AddServiceToRegister(_transitionManager);
        context.AddServiceToRegister<IResourceCacheHandle>(new ResourceCache(assets));
        context.AddServiceToRegister(commands);
        context.AddServiceToRegister<IScreensBuilder>(screensBuilder);
        // The same object under a second interface: screens registered through this one have to be
        // known to the builder that creates them.
        context.AddServiceToRegister<IScreenRegisterer>(screensBuilder);
        context.AddServiceToRegister<IViewsResources>(new ViewsResources());
        context.AddServiceToRegister<IModalsBuilder>(new ModalsBuilder());
        context.AddServiceToRegister<ITickSystem>(ticks);
        context.AddServiceToRegister(new GenericResourceProvider());
        context.AddServiceToRegister<IGenericModalsBlocker>(new GenericModalsBlocker(routines));
        context.AddServiceToRegister<ILocalizationManager>(texts);
        context.AddServiceToRegister(new GenericModalFactory());
        context.AddServiceToRegister<IVibrationsWrapper>(new MMVibrationsWrapper());
        context.RegisterContext();
        // Follows RegisterContext, so that the services above can be resolved from the context it
        // receives.
        commands.Init(context);
        // The asset manager must also be ITickable, or the cast throws. It is driven by the tick
        // system created here.
        ticks.Add((ITickable)assets);
    }
}
