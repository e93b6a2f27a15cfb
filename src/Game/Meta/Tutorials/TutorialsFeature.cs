using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Narrative;

namespace Tilewind.Meta.Tutorials;

/// <summary>Tutorials and narrative dialogs.</summary>
internal sealed class TutorialsFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister<ITutorialPlaybackController>(new TutorialPlaybackController());
        context.AddServiceToRegister(new LevelNarrativeController());
    }
}
