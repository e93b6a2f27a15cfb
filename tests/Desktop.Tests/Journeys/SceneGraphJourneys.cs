/*
 * Opens the scene-graph page of the gallery on a test stage and checks that a scene closed while
 * an effect plays keeps no trace of it and can be replayed from the start. The constructor loads
 * content and fonts, shows the page and steps the stage until its graph exists; the object that
 * carries the graph is the root under which the checks search. xUnit builds a new instance for
 * each data row, so no row sees the stage of another.
 */
using Engine.Content;
using Engine.Particles;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.DevTools.Gallery;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Scripting.Graphs;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class SceneGraphJourneys : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly ContentFolder _content = ContentFolder.Open();
    private readonly SceneObject _scene;

    public SceneGraphJourneys()
    {
        BuiltInContent.Folder = _content;
        GameFonts.Load(_content);
        GalleryScene.TryShow("scene-graph", _content);
        Assert.True(_stage.StepUntil(static () => Sight.Find<ActionSceneGraph>() is not null));
        _scene = Sight.Find<ActionSceneGraph>()!.SceneObject;
        _stage.Step();
    }

    /// <summary>
    /// The query is lazy, so each use reads the tree as it is at that moment.
    /// </summary>
    private IEnumerable<string> RestoredParts => _scene.GetAllInChildren<UiClip>()
        .Where(static holder => holder.Name == "Restored")
        .Select(static holder => holder.Transform.Parent!.Name);

    public void Dispose()
    {
        _stage.Dispose();
        _content.Dispose();
    }

    [Theory]
    [InlineData("task_1", "bakery", 0.3)]
    [InlineData("task_1", "bakery", 0.7)]
    [InlineData("task_3", "cafe", 0.7)]
    public void A_scene_closed_in_the_middle_of_an_effect_comes_back_clean_and_replays(string button, string part, double seconds)
    {
        Tap(button);
        _stage.Run(seconds);
        Assert.Contains(_scene.GetAllInChildren<UiImage>(), static picture => picture.Effect is not null);

        Tap("Close");
        IContext context = _scene.Get<ActionSceneGraphContext>()!.Context!;
        Assert.Equal(0, ((MessageDispatcher)context.Resolve<IEventDispatcher>()).ListenerCount);
        AssertNoEffectIsLeft();
        Tap("Close");
        Assert.Equal([part], RestoredParts);

        Tap("Replay");
        Assert.Empty(RestoredParts);
        // The second tap on Replay interrupts the first run after 1.5 seconds. Exactly three clips
        // at the end show that the interrupted run left no extra part behind.
        _stage.Run(1.5);
        Tap("Replay");
        _stage.Run(5);
        Assert.Equal(["bakery", "post", "cafe"], RestoredParts);
        Assert.Equal(3, _scene.GetAllInChildren<UiClip>().Count);
        AssertNoEffectIsLeft();
        Assert.Empty(_stage.Errors);
    }

    private void Tap(string name) => _stage.Tap(Sight.Named(name).First(Sight.CanBeTapped).SceneObject);

    private void AssertNoEffectIsLeft()
    {
        Assert.Empty(_scene.GetAllInChildren<ParticleEffect>(includeInactive: true));
        Assert.All(_scene.GetAllInChildren<UiImage>(includeInactive: true), static picture => Assert.Null(picture.Effect));
        // Clips may stay, but none may still cut from the top or the bottom.
        Assert.All(_scene.GetAllInChildren<UiClip>(includeInactive: true), static mask =>
            Assert.True(mask.Insets is { Top: <= 0, Bottom: <= 0 }));
    }
}
