using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Builds the pictures that the intro and the tutorial of a win streak have in common.</summary>
public static class StreakPictures
{
    public const string SuperPinwheel = "color_bomb_super";

    private const float BarWidth = 620;

    /// <summary>The content template of an intro: the prize above a divided bar.</summary>
    public static SceneObject Intro<TContent>(string prizePicture)
        where TContent : SdbIntroContent, new()
    {
        var ui = new UiBuilder();
        SceneObject stage = ui.InfoStage(raysAt: new(0, 90));
        ui.Floating(stage, "Prize", prizePicture, 270, new(0, 96));
        ui.Sparkles(stage, 220);
        DividedBar bar = ui.DividedBar(stage, BarWidth, new(0, -104));
        UiText text = ui.Plate(stage, "Progress", "", BarWidth, new(0, -186));
        text.LargestSize = 32;

        stage.Add<TContent>(content =>
        {
            content._progressBar = bar;
            content._progressText = text.SceneObject.Add<LocalizedTextPro>();
        });
        return stage;
    }

    /// <summary>Adds the first step of a tutorial page, won levels filling a bar, and the component that sets it up.</summary>
    public static TContent StreakStep<TContent>(this UiBuilder ui, SceneObject page, int stepCount, string textId)
        where TContent : SdbTutorialContent, new()
    {
        (SceneObject picture, LocalizedTextPro text) = ui.TutorialStep(page, 0, stepCount, textId);
        ui.Icon(picture, "Trophy", "trophy", 170, new(0, 44));
        ProgressBar bar = ui.Bar(picture, "Bar", 280, new(0, -86), 54);
        return page.Add<TContent>(content =>
        {
            content._firstStepText = text;
            content._progressBar = bar;
            content._progressText = bar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
        });
    }
}
