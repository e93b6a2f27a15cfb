/*
 * Tests single controls, each built by a small lambda on a WidgetStage that is new for each test
 * and disposed after it. Most tests hook the control's events to a counter or a list, send taps,
 * presses or passing time, and compare what was heard.
 */
using System.Numerics;
using Engine.Devices;
using Engine.Input;
using Engine.Templating;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.App.Audio;
using Tilewind.Core.Time;
using Tilewind.Tests.Match3;
using Tilewind.Ui.Look;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;
using Tilewind.Ui.Widgets.Settings;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Tests.Ui.Widgets;

public sealed class ControlTests : IDisposable
{
    private readonly WidgetStage _ui = new();

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void A_timer_tells_an_end_that_passed_while_it_was_hidden()
    {
        UITimerComponent timer = _ui.Show(static (ui, root) => ui.Timer(root, "Timer"));
        int ends = 0;
        timer.TimerExpired += () => ends++;
        timer.SetupTime(new TimeManager(), remainingSeconds: 2);
        // The 2 seconds run out during the 4 hidden ones, so the end must be told once the timer
        // is shown again, and only once, although it then runs for 2 seconds more.
        timer.SceneObject.SetActive(false);
        _ui.Stage.Run(4);
        timer.SceneObject.SetActive(true);
        _ui.Stage.Run(2);

        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_graphic_that_was_grey_from_the_start_gets_its_colours_back()
    {
        UiImage icon = _ui.Show(static (ui, root) => ui.Icon(root, "Icon", "trophy", 100));
        var swapper = new MaterialSwapper { Components = [icon] };
        // The swap is the very first call, so the swapper has to note the icon's own style before
        // replacing it, or the next call would have nothing to restore.
        swapper.SetOriginalValue(false);
        swapper.SetOriginalValue(true);

        Assert.NotEqual(swapper.NewValue, icon.Style);
    }

    /// <summary>
    /// The cap is 23 and the step 5, so 20 is the highest value in reach. Right from 20 would give
    /// 25: without looping it stays at 20 and reports 25, with looping it wraps to 0. Left from 0
    /// stays or wraps to 20, and reports nothing exceeded.
    /// </summary>
    [Theory]
    [InlineData(false, "Right", 20, 20, 25)]
    [InlineData(false, "Left", 0, 0, null)]
    [InlineData(true, "Right", 20, 0, null)]
    [InlineData(true, "Left", 0, 20, null)]
    public void A_stepper_stops_or_wraps_at_its_ends(bool looped, string arrow, int before, int after, int? exceeded)
    {
        SettingsSwitcherWidget stepper = _ui.Show((ui, root) => ui.Stepper(root, "Stepper", 500, step: 5, looped: looped));
        (int? Switched, int? Exceeded) heard = default;
        stepper.OnSwitched += value => heard.Switched = value;
        stepper.OnMaxCapExceeded += value => heard.Exceeded = value;
        stepper.Setup(0, 23);
        stepper.CurrentValue = before;
        _ui.Stage.Tap(stepper.Transform.Find(arrow)!.SceneObject);

        Assert.Equal((after, exceeded), heard);
    }

    /// <summary>
    /// A refusal is told for each tap, but a build only once. Where stars and readiness are both
    /// lacking, only the stars are reported.
    /// </summary>
    [Theory]
    [InlineData(false, false, "no stars, no stars")]
    [InlineData(true, false, "not ready, not ready")]
    [InlineData(true, true, "build")]
    public void Two_taps_on_a_build_button_build_at_most_once(bool affordable, bool ready, string expected)
    {
        BuildButton button = _ui.Show(static (ui, root) =>
            Templates.Wire(ui.Image(root, "Build", null, new Vector2(200)).SceneObject.Add<BuildButton>()));
        var heard = new List<string>();
        button.NotEnoughStarsClicked += _ => heard.Add("no stars");
        button.NotReadyTaskClicked += _ => heard.Add("not ready");
        button.OnHammerClick(() => heard.Add("build"));
        button.ShowHammer(affordable, ready);
        button.SetClickLockState(false);
        UiPointer.Click(button.SceneObject, new PointerEvent());
        UiPointer.Click(button.SceneObject, new PointerEvent());

        Assert.Equal(expected, string.Join(", ", heard));
    }

    [Theory]
    [InlineData(0.1, "tap")]
    [InlineData(1, "long, release")]
    public void A_short_press_reaches_the_button_behind_and_a_long_one_does_not(double seconds, string expected)
    {
        var heard = new List<string>();
        UiButton behind = _ui.Show(static (ui, root) => ui.PlainButton(root, "Behind", ""));
        behind.Clicked.Add(() => heard.Add("tap"));
        // Lies over the button, so the press reaches the detector first. It has to pass a press of
        // 0.1 seconds on as a tap and keep one of 1 second to itself.
        PressedDetector detector = _ui.Show(static (ui, root) => ui.TouchArea(root).SceneObject.Add<PressedDetector>());
        detector.Init(() => heard.Add("long"), () => heard.Add("release"));

        _ui.Stage.Send(InputEvent.Press(new Vector2(500)));
        _ui.Stage.Run(seconds);
        _ui.Stage.Send(InputEvent.Release(new Vector2(500)));
        Assert.Equal(expected, string.Join(", ", heard));
    }

    /// <summary>
    /// Only the https address goes to the browser, and it must arrive unchanged, with its quotes
    /// and ampersand.
    /// </summary>
    [Theory]
    [InlineData("https://any/film?a=1&b=\"2\"", true)]
    [InlineData("clip:NoSuchFigure", false)]
    [InlineData("file:///etc/passwd", false)]
    public void A_video_that_cannot_play_in_its_frame_gives_the_music_back(string url, bool opensBrowser)
    {
        var opened = new List<string>();
        OtherPrograms.Opened.Add(opened.Add);
        var music = new List<string>();
        AudioProxy.SetInstances(null, FakeBoard.Of<IMusicPlayer>(music), null);
        WebViewController video = _ui.Show(static (ui, root) => ui.WebVideo(root, "Video", new Vector2(800, 450)));
        video.Show(url);

        Assert.Equal(opensBrowser ? [url] : [], opened);
        Assert.False(video._loadingIcon.ActiveSelf);
        // The music player must get exactly two calls in each case, also where no browser opens.
        Assert.Equal(2, music.Count);
        _ui.Stage.ForgetErrors();
    }
}
