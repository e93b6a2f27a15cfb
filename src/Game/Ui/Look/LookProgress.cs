using System.Numerics;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Ui.Look;

/// <summary>Builds countdowns and bars that are driven at run time.</summary>
public static class LookProgress
{
    /// <summary>A dark plate with a clock that asks a getter for the time left. The component sits on the plate.</summary>
    public static ClockCountdownText Countdown(
        this UiBuilder ui, SceneObject parent, string name, float width = 240, Vector2? at = null)
    {
        UiText text = ui.TimePlate(parent, name, "", width, at);
        return text.Transform.Parent!.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = text);
    }

    /// <summary>A dark plate with a clock that counts down to an end time. The component sits on the plate.</summary>
    public static UITimerComponent Timer(
        this UiBuilder ui, SceneObject parent, string name, float width = 240, Vector2? at = null)
    {
        UiText text = ui.TimePlate(parent, name, "", width, at);
        return text.Transform.Parent!.SceneObject.Add<UITimerComponent>(timer => timer._timeText = text);
    }

    /// <summary>A bar with a mark between each two of its steps.</summary>
    public static DividedBar DividedBar(this UiBuilder ui, SceneObject parent, float width, Vector2 at)
    {
        ProgressBar bar = ui.Bar(parent, "Bar", width, at);

        // Each division draws a mark at its right end; the clip hides that of the last one.
        SceneObject divisions = ui.Object(bar.SceneObject, "Divisions", new(width - 18, 44));
        divisions.Add<UiClip>();
        divisions.Add<UiRow>(static row => row.ExpandsWidths = row.ExpandsHeights = true);
        SceneObject division = ui.Object(bar.SceneObject, "Division", Vector2.Zero);
        division.SetActive(false);
        UiImage mark = ui.Image(division, "Mark", null, new(5, 44), new(2.5f, 0));
        mark.Rect.AnchorMin = mark.Rect.AnchorMax = new Vector2(1, 0.5f);
        mark.Color = LookColors.Cream;
        return bar.SceneObject.Add<DividedBar>(divided =>
            (divided._progressBar, divided._divisionsParent, divided._divisionPrefab) = (bar, divisions.Transform, division));
    }

    /// <summary>A bar with a count such as "3/10" on it.</summary>
    /// <param name="fillsUp">Fills from 0 whenever the bar appears.</param>
    public static UIProgressBarComponent CountBar(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        float width,
        Vector2? at = null,
        float height = 62,
        bool fillsUp = false)
    {
        ProgressBar bar = ui.Bar(parent, name, width, at, height);
        return bar.SceneObject.Add<UIProgressBarComponent>(count =>
        {
            count._progressBar = bar;
            count._progressNumberText = bar.SceneObject.GetInChildren<UiText>(includeInactive: true);
            count._showInitialFillingAnimation = fillsUp;
            count._delayBeforeInitialFillingAnimation = 0.7f;
            count._initialFillingAnimationDuration = 0.5f;
        });
    }
}
