/*
 * Shows the loading screen on a stage and checks that its percentage climbs gradually to the
 * reported progress and stays put when a lower value is reported. The number is read from the
 * label itself, after stage time has been moved on by hand.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Ui;
using Tilewind.Content;
using Tilewind.Tests.Content;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Ui.Loading;

public class LoadingScreenTests
{
    [Fact]
    public void The_percentage_runs_after_the_real_progress_and_never_back()
    {
        using UiStage ui = new();
        var assets = (FakeAssets)ui.Context.Resolve<IAssetsManager>();
        // The bare "{0}" pattern leaves nothing but the number in the label, which Percent needs
        // in order to parse it.
        assets["ProgressDescriptionText"] = Templates.Get("ProgressDescriptionText")!;
        ((PlainTexts)ui.Context.Resolve<ILocalizationManager>())["LOADING_PROGRESS_TEXT"] = "{0}";
        LoadingViewPresenter view = ui.Stage.Show<LoadingViewPresenter>("LoadingScreen");
        view.Init(ui.Context);
        view.Load(0.5f, "me");

        ui.Stage.Step(10);
        int early = Percent(view);
        // After ten steps the number has left 0 but has not jumped to its goal of 50.
        Assert.InRange(early, 1, 49);
        ui.Stage.Run(2);
        Assert.Equal(50, Percent(view));

        view.UpdateProgress(0.2f);
        ui.Stage.Run(2);
        Assert.Equal(50, Percent(view));
        Assert.Empty(ui.Stage.Errors);
    }

    private static int Percent(LoadingViewPresenter view)
    {
        SceneObject holder = view._percentageTextHolder.SceneObject;
        // The last text under the holder carries the number; any other content makes int.Parse
        // throw and the test fail.
        string text = holder.GetAllInChildren<UiText>().Last().Text;
        return int.Parse(text);
    }
}
