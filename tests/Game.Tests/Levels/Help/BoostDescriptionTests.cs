/*
 * Opens, replaces and hides the booster description panel and checks its canvas, the text shown
 * and the messages it sends. AddPanel registers a listener and the needed services, copies the
 * panel's template onto the stage and then initializes it. The nested Resources class answers the
 * panel's loads with built-in templates, so no asset loading is needed.
 */
using Engine.Content;
using Engine.Drawing;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Help;
using Tilewind.Match3.Render;

namespace Tilewind.Tests.Levels.Help;

public class BoostDescriptionTests
{
    /// <summary>
    /// What each panel message carried, in order: true for an opening, false for a hiding.
    /// </summary>
    private readonly List<bool> _told = [];

    [Fact]
    public void Only_the_booster_that_was_pressed_last_is_described()
    {
        using ContentFolder content = ContentFolder.Open();
        BuiltInContent.Folder = content;
        using var stage = new TestStage();
        BoostDescriptionPanel panel = AddPanel(stage);

        panel.Show("shovel");
        // Asked for before the stage has stepped, so the first request is still fresh when the
        // second one overtakes it.
        panel.Show("vertical");
        stage.Step(3);
        // Inactive descriptions are left out of the search; exactly one may be active, and its
        // text must be that of the later request.
        BoostDescription shown = Assert.Single(panel.SceneObject.GetAllInChildren<BoostDescription>(includeInactive: false));
        Assert.Equal("BOOSTER_VERTICAL_NAME", shown._nameText[0].TextId);
        Assert.True(panel._canvas!.Enabled);

        panel.Hide();
        Assert.False(panel._canvas.Enabled);
        panel.Show("unknown");
        Assert.False(panel._canvas.Enabled);
        // Two openings and one hiding. The unknown booster sends nothing, leaves the canvas off
        // and is reported as the stage's only error.
        Assert.Equal([true, true, false], _told);
        Assert.Equal("Error: [General] Booster unknown is not found in the config", Assert.Single(stage.Errors));
    }

    private void OnTold(BoostDescriptionPanel.BoostDescriptionPanelEvent message) => _told.Add(message.Arg0);

    private BoostDescriptionPanel AddPanel(TestStage stage)
    {
        var messages = new MessageDispatcher();
        // Added before the panel exists, so its first message is caught too.
        messages.AddListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnTold);
        var context = new IncrementalContext();
        context.AddServiceToRegister<IEventDispatcher>(messages);
        context.AddServiceToRegister(StageLevels.LoadConfig());
        context.AddServiceToRegister(StandIn.For<IBoostButtonsController>());
        context.AddServiceToRegister<IMatch3SharedResourceProvider>(new Resources());
        context.RegisterContext();

        SceneObject copy = Templates.Copy(Templates.Get("BoostDescriptionPanel")!, stage.Canvas.Transform, active: true);
        var panel = copy.Get<BoostDescriptionPanel>()!;
        // Comes last, when the services are registered and the copy is on the canvas.
        panel.InitializeByContext(context);
        return panel;
    }

    /// <summary>
    /// Only CacheAndLoadAsync hands anything out; the lookups by name return null and the caching
    /// calls do nothing.
    /// </summary>
    private sealed class Resources : ResourceProviderBase, IMatch3SharedResourceProvider
    {
        public override void InitializeByContext(IContext context)
        {
        }

        public override void CacheResources(IResourceCache resourceCache)
        {
        }

        /// <summary>
        /// Returns a finished task, so a load never waits. The cast goes through object because T
        /// is unconstrained, and it throws if T is not the type of the template.
        /// </summary>
        public override Task<T> CacheAndLoadAsync<T>(object caller, string name, AssetLoadPriority priority) =>
            Task.FromResult((T)(object)Templates.Get(name)!);

        public override void ReleaseCached(IReadOnlyList<string> names)
        {
        }

        public AudioContextSettings? GetAudioContext(string name) => null;

        public Sprite? GetSprite(string name) => null;

        public SceneObject? GetPrefab(string name) => null;
    }
}
