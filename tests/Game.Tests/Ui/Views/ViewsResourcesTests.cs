/*
 * Checks how screen and modal types map to template names, and that the templates themselves have
 * the shape that closing a view relies on.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Ui.Views;

public class ViewsResourcesTests
{
    /// <summary>
    /// The name is not always that of the type: RoundStart maps to StartLevelModal.
    /// </summary>
    [Theory]
    [InlineData(ModalsType.Store, "StoreModal")]
    [InlineData(ModalsType.SweepstakesSubmitModal, "SweepstakesSubmitModal")]
    [InlineData(ModalsType.RoundStart, "StartLevelModal")]
    public void Modals_share_their_names_with_their_templates(ModalsType type, string template) =>
        Assert.Equal(template, new ViewsResources().GetPrefabName(type));

    [Fact]
    public void Groups_of_screens_have_no_template()
    {
        var resources = new ViewsResources();
        // Two kinds of level screen share one template, while Map gives null.
        Assert.Equal(resources.GetPrefabName(ScreenType.LevelScreen), resources.GetPrefabName(ScreenType.SideMapLevelScreen));
        Assert.Null(resources.GetPrefabName(ScreenType.Map));
    }

    /// <summary>Closing a view switches off its object; what lies around it would stay over the screen.</summary>
    [Fact]
    public void Every_view_sits_on_the_root_of_its_template()
    {
        using TestStage stage = new();
        foreach (string name in Templates.Names.Except(["MainScene"]))
        {
            SceneObject template = Templates.Get(name)!;
            // Views that are switched off count too. A view on a child object fails, as its
            // SceneObject is not the template's root; a template without views passes.
            List<ViewPresenter> views = template.GetAllInChildren<ViewPresenter>(includeInactive: true);
            Assert.All(views, view => Assert.Same(template, view.SceneObject));
        }
    }
}
