/*
 * Checks the motion and layout of widgets made by UiBuilder: modals that open and close, a panel
 * with a foot, a button that is off and a progress bar. The modal tests get a template from
 * ModalOf, copy it onto the canvas and find its parts by path. Stage time moves only through Step,
 * Run and taps, so sizes and alphas can be compared at chosen moments of an animation.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Tests.Ui.Look;

public class ModalLookTests
{
    [Fact]
    public void A_modal_opens_and_closes_as_one_and_reports_its_end_once()
    {
        using TestStage stage = new();
        SceneObject template = ModalOf(static (ui, panel) => ui.Row(panel, "Row", new(400, 100)));
        SceneObject modal = Templates.Copy(template, stage.Canvas.Transform);
        ModalMotion motion = modal.Get<ModalMotion>()!;
        var panel = (UiRect)modal.Transform.Find("Panel")!;
        List<string> ends = [];

        motion.Show();
        stage.Step();
        // One step into the opening the panel is still clearly smaller than full size; 0.6 seconds
        // later the panel and its row have both settled at 1.
        Assert.True(panel.LocalScale.X < 0.9f);
        stage.Run(0.6);
        Assert.Equal(1, panel.LocalScale.X, 3);
        Assert.Equal(1, panel.Find("Row")!.LocalScale.X, 3);

        motion.Hide(() => ends.Add("first"));
        // A second Hide during the closing must not restart it or report again, so its callback is
        // dropped.
        motion.Hide(() => ends.Add("second"));
        stage.Run(0.3);
        Assert.Equal(["first"], ends);
        Assert.Equal(0, panel.SceneObject.Get<UiGroup>()!.Alpha);

        // Hiding left the alpha at 0, so showing the same modal again has to bring it back.
        motion.Show();
        stage.Run(0.6);
        Assert.Equal(1, panel.SceneObject.Get<UiGroup>()!.Alpha);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(true, 0.6)]
    [InlineData(false, 1.6)]
    public void A_modal_waits_for_its_textures_but_not_for_ever(bool doLoad, double seconds)
    {
        using TestStage stage = new();
        // The counter is static and would carry over from earlier tests, so it is reset before the
        // modal is shown.
        GameScreen.CompletePictures = 0;
        SceneObject template = ModalOf(static (ui, panel) => ui.Row(panel, "Row", new(400, 100)));
        SceneObject modal = Templates.Copy(template, stage.Canvas.Transform);
        UiGroup panel = modal.Transform.Find("Panel")!.SceneObject.Get<UiGroup>()!;

        modal.Get<ModalMotion>()!.Show();
        stage.Run(0.6);
        // While it waits the panel is all but invisible, yet its alpha is above zero, and it takes
        // no input.
        Assert.InRange(panel.Alpha, float.Epsilon, 0.01f);
        Assert.False(panel.Interactable);

        if (doLoad)
            GameScreen.CompletePictures++;

        // A finished picture lets the panel open within 0.6 seconds. Without one it opens anyway,
        // at the latest 2.2 seconds after Show.
        stage.Run(seconds);
        Assert.Equal((1, true), (panel.Alpha, panel.Interactable));
    }

    [Fact]
    public void A_panel_ends_above_its_foot_until_a_part_of_it_shows()
    {
        using TestStage stage = new();
        SceneObject template = ModalOf(static (ui, panel) =>
        {
            // The foot takes 200 of the panel's 900. Without it the panel is 700 high and moves up
            // by half the difference, 100, so its top stays at 100 + 350 = 450, the same as 0 +
            // 450 with the foot.
            PanelFoot foot = ui.PanelWithFoot(panel, footHeight: 200, out SceneObject body);
            ui.Row(body, "List", new(400, 100));
            foot._parts = [ui.Object(foot.SceneObject, "Claim", new(100), new(0, -350))];
        });
        SceneObject modal = Templates.Copy(template, stage.Canvas.Transform);
        var panel = (UiRect)modal.Transform.Find("Panel")!;
        SceneObject claim = panel.Find("Body/Foot/Claim")!.SceneObject;
        // Read before the foot folds away, to prove at the end that the list has not moved.
        float listHeight = panel.Find("Body/List")!.Position.Y;

        claim.SetActive(false);
        stage.Step(2);
        Assert.Equal((700, 100), (panel.Size.Y, panel.AnchoredPosition.Y));

        claim.SetActive(true);
        // Growing is animated, so it gets time and a tolerance, whereas the folded size above is
        // compared exactly.
        stage.Run(0.4);
        Assert.Equal(900, panel.Size.Y, 0.01f);
        Assert.Equal(0, panel.AnchoredPosition.Y, 0.01f);
        Assert.Equal(listHeight, panel.Find("Body/List")!.Position.Y, 0.5f);
    }

    [Fact]
    public void A_button_that_is_off_says_why_instead_of_acting()
    {
        using TestStage stage = new();
        LookButton button = new UiBuilder().Button(stage.Canvas, "Go", "Go");
        int clicks = 0;
        button.Clicked.Add(() => clicks++);

        // A button that is off still receives the tap, but answers with its reason and leaves the
        // click handlers alone.
        button.SwitchOff("Reach level 20");
        stage.Tap(button);
        UiText tip = stage.Canvas.Transform.Find("ReasonTip")!.SceneObject.GetInChildren<UiText>()!;
        Assert.Equal(("Reach level 20", 0), (tip.Text, clicks));

        button.Interactable = true;
        stage.Tap(button);
        // The pause outlasts the tip, which must be gone by then; only the tap on the enabled
        // button has counted.
        stage.Run(2.5);
        Assert.Null(stage.Canvas.Transform.Find("ReasonTip"));
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The widths fit a margin of 18 in both directions: the fill is 62 - 18 = 44 high and half of
    /// 400 - 18 is 191 wide. A share of 0.01 would give about 4, so it is held at 44, while 0 hides
    /// the fill instead.
    /// </summary>
    [Theory]
    [InlineData(0, false, 44)]
    [InlineData(0.01f, true, 44)]
    [InlineData(0.5f, true, 191)]
    public void A_fill_is_never_shorter_than_high(float share, bool isSeen, float width)
    {
        using TestStage stage = new();
        ProgressBar bar = new UiBuilder().Bar(stage.Canvas, "Bar", 400, height: 62);
        UiImage fill = bar.Transform.Find("Track/Reach/Fill")!.SceneObject.Get<UiImage>()!;

        bar.SetProgress(share);
        stage.Step();
        Assert.Equal(isSeen, fill.Enabled);
        Assert.Equal(width, fill.Rect.Size.X, 0.8);
        // The widened fill must not leak into the value: 0.01 is still reported as 0.01.
        Assert.Equal(share, bar.GetProgress(), 0.001);
    }

    /// <summary>
    /// Fixes the size at 800 by 900, which the foot test counts on, and passes the builder on so
    /// that callers can use static lambdas.
    /// </summary>
    private static SceneObject ModalOf(Action<UiBuilder, SceneObject> build)
    {
        var ui = new UiBuilder();
        return ui.Modal<UiGroup>("Title", new(800, 900), (_, panel) => build(ui, panel));
    }
}
