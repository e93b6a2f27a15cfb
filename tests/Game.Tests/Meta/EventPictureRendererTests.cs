/*
 * Drives an EventPictureRenderer through a series of picture names and records what is visible
 * after each. The visual config offers two templates, while the fourth name, "flag", has none and
 * must bring up the usual picture. The root context is set before the component is added, and the
 * renderer gets its holder and usual picture through the callback of Add. The counts at the end
 * show that pictures are reused and that the missing one is reported.
 */
using Engine.Scene;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Characters;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Ui;

namespace Tilewind.Tests.Meta;

public class EventPictureRendererTests
{
    /// <summary>
    /// One at a time; a picture that was there comes back as it is, and an event without it gets the usual one.
    /// </summary>
    [Fact]
    public void Shows_one_picture_at_a_time()
    {
        using var stage = new TestStage();
        var look = new RaceEventVisualConfig();
        look.Templates.AddRange(PictureOf("hud_icon"), PictureOf("chest_icon"));
        var events = StandIn.For<IGameEventResourceManager>(look);
        var context = new EngineContext();
        context.AddServiceToRegister<IGameEventResourceManager>(events);
        context.RegisterContext(null);
        ContextedUiBehaviour.SetupRootContext(context);
        var holder = new SceneObject("Holder");
        var usual = new SceneObject("Usual");
        // The two fields are assigned in the callback while the component is being added, in place
        // of a prefab that would fill them.
        EventPictureRenderer renderer = holder.Add<EventPictureRenderer>(added =>
            (added._pictureHolderTransform, added._usualPicture) = (holder.Transform, usual));

        List<string> shown = [];
        // The names cover a first picture, a switch, a return to the first one and a name without
        // a template.
        foreach (string name in new[] { "hud_icon", "chest_icon", "hud_icon", "flag" })
        {
            renderer.RefreshFromConfig<RaceEventVisualConfig>("race1", name, RaceEventVisualConfig.AssetName);
            // The usual picture is not a child of the holder, so it is appended by hand. If two
            // pictures were active at once, both names would end up in one entry and the
            // comparison would fail.
            IEnumerable<string> visible = holder.Transform.Children
                .Select(static child => child.SceneObject)
                .Append(usual)
                .Where(static picture => picture.ActiveSelf)
                .Select(static picture => picture.Name);
            shown.Add(string.Join(' ', visible));
        }

        Assert.Equal(["hud_icon", "chest_icon", "hud_icon", "Usual"], shown);
        // Four refreshes leave two children: the second "hud_icon" shows the existing object
        // again, and "flag" creates none.
        Assert.Equal(2, holder.Transform.Children.Count());
        Assert.Equal(2, stage.Errors.Count);
        // The first error has to list the template names that do exist, in config order.
        Assert.Contains("hud_icon, chest_icon", stage.Errors[0]);
    }

    /// <summary>
    /// The object carries its key as its name, which lets the test tell from a name which template
    /// is on show.
    /// </summary>
    private static StringSceneObjectPair PictureOf(string name) => new() { Key = name, Value = new SceneObject(name) };
}
