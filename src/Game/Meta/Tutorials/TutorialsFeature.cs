/*
 * Connects the tutorials and the dialog modal with the start of the application. AddAppServices
 * copies the tutorial template into the scene and registers the playback controller found on that
 * copy, followed by a new narrative controller.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Meta.Narrative;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials;

/// <summary>Registers the tutorials and the narrative dialogs.</summary>
internal sealed class TutorialsFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<DialogModalController, IDialogModalViewPresenter>(ModalsType.DialogModal);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        // The template must have been preloaded by now, since the result is used without a check
        // for null.
        SceneObject template =
            globalContext.Resolve<GenericResourceProvider>().GetPreloaded<SceneObject>(GenericResKeys.TutorialPrefab)!;
        Transform? scene = globalContext.Resolve<IEngineContainer>().SceneObject.Transform.Parent;
        SceneObject tutorials = Templates.Copy(template, scene, active: true);
        context.AddServiceToRegister<ITutorialPlaybackController>(tutorials.Get<TutorialPlaybackController>()!);
        context.AddServiceToRegister(new LevelNarrativeController());
    }
}
