/*
 * Checks how templates are built, copied and wired, with small sample components and templates
 * declared at the end of the class. The attributes Template, TemplatePiece and DataAsset put the
 * static Build methods under a name, and the tests ask for them by that name. Copying carries over
 * fields marked Authored and redirects references that point inside the copied tree. Wiring fills
 * the empty ones of a component made in code. SampleView records in Seen what it found when it was
 * created, which shows whether place and fields were ready by then.
 */
using System.Numerics;

namespace Engine.Tests.Templating;

public class TemplateTests
{
    [Fact]
    public void References_inside_a_copy_point_into_the_copy_and_all_others_stay()
    {
        using var stage = new TestStage();
        var first = stage.Show<SampleView>("SampleModal");
        // The different case is deliberate: names of templates are matched without regard to it.
        var second = stage.Show<SampleView>("samplemodal");

        Assert.Equal("SampleModal", first.Name);
        Assert.NotSame(first._title, second._title);
        Assert.True(second._title.Transform.IsWithin(second.Transform));
        // The same label is reachable through an array, a record in a dictionary and a tuple in a
        // list. Each way must lead to the label of the copy, or the view would change another
        // view's parts.
        Assert.Same(second._title, second._texts[0]);
        Assert.Same(second._title, second._byName["title"].Part);
        Assert.Same(second._title.SceneObject, second._places[0].Place);
        // The row template is a root of its own outside the copied tree, so both copies share it.
        Assert.Same(first._rowTemplate, second._rowTemplate);
        Assert.NotSame(first._texts, second._texts);
        Assert.Equal(new Vector2(300, 40), ((UiRect)second._title.Transform).Size);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_copy_wakes_when_it_has_its_place_and_its_fields()
    {
        using var stage = new TestStage();
        SceneObject template = Templates.Get("SampleModal")!;
        // The template holds a finished SampleView whose OnCreated has not run. Only copies wake,
        // and only if they are active.
        Assert.Null(template.Get<SampleView>()!.Seen);

        SceneObject copy = Templates.Copy(template, stage.Canvas.Transform);
        Assert.Equal("Canvas/title", copy.Get<SampleView>()!.Seen);

        SceneObject asleep = Templates.Copy(template, stage.Canvas.Transform, active: false);
        Assert.Null(asleep.Get<SampleView>()!.Seen);
    }

    [Fact]
    public void A_live_object_is_copied_without_what_was_added_at_run_time()
    {
        using var stage = new TestStage();
        var view = stage.Show<SampleView>("SampleModal");
        view.Hits = 5;
        view._title.Words = "changed";

        SampleView twin = Templates.Copy(view, view.Transform.Parent);

        // Hits is not marked Authored and starts again at 0. The changed words are kept, because
        // Words stores them in an authored field.
        Assert.Equal(0, twin.Hits);
        Assert.Equal("changed", twin._title.Words);
        Assert.NotSame(view._title, twin._title);
    }

    [Fact]
    public void Pieces_furnish_a_template_in_their_order_and_one_failure_costs_only_its_piece()
    {
        using var stage = new TestStage();
        SceneObject hud = Templates.Get("SampleHud")!;

        // The pieces are declared as 20, 10, 15 but built by order. The one at 15 throws between
        // the other two, so Wallet's presence shows that building went on.
        Assert.Equal(["Map", "Wallet"], hud.Transform.Children.Select(child => child.Name));
        Assert.Single(stage.Errors, error => error.Contains("no art yet"));
    }

    [Fact]
    public void Empty_fields_are_filled_from_the_child_of_their_name_or_anew()
    {
        using var stage = new TestStage();
        // Only a child named Title exists, one level down below Panel. The field _title finds it
        // by name, _texts gets one new label named after the field, and the nullable _rowTemplate
        // stays empty.
        SampleView view = stage.Wired<SampleView>(made =>
        {
            var panel = new SceneObject("Panel", made.Transform);
            new SceneObject("Title", panel.Transform).Add<SampleLabel>();
        });

        Assert.Equal("Panel", view._title.Transform.Parent!.Name);
        Assert.Single(view._texts);
        Assert.Equal("Texts", view._texts[0].Name);
        Assert.Null(view._rowTemplate);
        // OnCreated reads _title.Words, so a value here shows that wiring came first. The label
        // has no words, hence nothing after the slash; the replacement accepts either name for the
        // parent.
        Assert.Equal("SampleView/", view.Seen?.Replace("Canvas", "SampleView"));
    }

    [Fact]
    public void Controls_that_nobody_drew_can_be_used()
    {
        using var stage = new TestStage();
        Dialog dialog = stage.Wired<Dialog>();
        int yes = 0;
        int no = 0;
        dialog._yes.Clicked.Add(() => yes++);
        dialog._no.Clicked.Add(() => no++);

        stage.Tap(dialog._yes);
        stage.Tap(dialog._no);

        // One count each also shows that the two buttons made for the empty fields do not cover
        // one another, as a covered button would miss its tap.
        Assert.Equal((1, 1), (yes, no));
    }

    [Fact]
    public void Settings_are_built_once_and_shared()
    {
        using var stage = new TestStage();

        Assert.Equal(7, DataAssets.Get<SampleSettings>("SampleSettings")!.Speed);
        // Both spellings must give the very same object. Names that nobody registered give null,
        // not an exception.
        Assert.Same(DataAssets.Get<SampleSettings>("SampleSettings"), DataAssets.Get<SampleSettings>("samplesettings"));
        Assert.Null(DataAssets.Get<SampleSettings>("Nothing"));
        Assert.Null(Templates.Get("Nothing"));
    }

    private sealed class SampleView : Component
    {
        [Authored]
        internal SampleLabel _title = null!;

        [Authored]
        internal SampleLabel[] _texts = null!;

        [Authored]
        internal Dictionary<string, SamplePart> _byName = [];

        [Authored]
        internal List<(SceneObject Place, int Number)> _places = [];

        [Authored]
        internal SceneObject? _rowTemplate;

        public int Hits { get; set; }

        public string? Seen { get; private set; }

        /// <summary>
        /// Fails with a null reference if _title is not set before the component is created, so
        /// each way of making a view must fill the fields first.
        /// </summary>
        protected override void OnCreated() => Seen = Transform.Parent!.Name + "/" + _title.Words;
    }

    private sealed class SampleLabel : Component
    {
        [Authored]
        private string _words = "";

        public string Words
        {
            get => _words;
            set => _words = value;
        }
    }

    /// <summary>
    /// Not a component, so it has no place in the tree; the attribute lets its authored fields be
    /// copied and redirected along with the view that holds it.
    /// </summary>
    [AuthoredRecord]
    private sealed class SamplePart
    {
        [Authored]
        public SampleLabel? Part;
    }

    private sealed class Dialog : Component
    {
        [Authored]
        internal UiButton _yes = null!;

        [Authored]
        internal UiButton _no = null!;

        [Authored]
        internal UiImage _picture = null!;
    }

    private sealed record SampleSettings(int Speed);

    [Template("SampleModal")]
    internal static class SampleTemplate
    {
        public static SceneObject Build(UiBuilder ui)
        {
            SceneObject root = ui.Root();
            SceneObject title = ui.Object(root, "Title", new Vector2(300, 40));
            root.Add<SampleView>(view =>
            {
                view._title = title.Add<SampleLabel>(label => label.Words = "title");
                view._texts = [view._title];
                view._byName["title"] = new SamplePart { Part = view._title };
                view._places.Add((title, 1));
                view._rowTemplate = ui.Root("Row");
            });
            return root;
        }
    }

    [TemplatePiece("SampleHud", order: 20)]
    internal static class WalletPiece
    {
        public static void Build(UiBuilder ui, SceneObject screen) => ui.Object(screen, "Wallet");
    }

    [TemplatePiece("SampleHud", order: 10)]
    internal static class MapPiece
    {
        public static void Build(UiBuilder ui, SceneObject screen) => ui.Object(screen, "Map");
    }

    /// <summary>
    /// Its order lies between those of the other pieces, so that a failure which ended the building
    /// would be noticed.
    /// </summary>
    [TemplatePiece("SampleHud", order: 15)]
    internal static class BrokenPiece
    {
        public static void Build(UiBuilder ui, SceneObject screen) => throw new InvalidOperationException("no art yet");
    }

    [DataAsset("SampleSettings")]
    internal static class SampleSettingsAsset
    {
        public static object Build() => new SampleSettings(7);
    }
}
