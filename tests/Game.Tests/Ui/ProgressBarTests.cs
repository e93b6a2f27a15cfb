/*
 * Checks that a new progress animation first completes the running one, and that an inactive bar
 * reports its end value at once without moving.
 */
using Engine.Motion;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Tests.Ui;

public class ProgressBarTests
{
    [Fact]
    public void A_change_finishes_the_one_before_and_an_unseen_bar_only_reports_the_end()
    {
        using TestStage stage = new();
        ProgressBar bar = stage.Wired<ProgressBar>(static made => made._fillImage = made.SceneObject.Add<UiImage>());
        List<float> ends = [];

        bar.AnimateProgressTo(0.5f, 1, Ease.Linear, ends.Add);
        stage.Run(0.5);
        // The bar starts full, so halfway from 1 to 0.5 it stands at 0.75.
        Assert.Equal(0.75f, bar.GetProgress(), 0.02);
        bar.AnimateProgressTo(1, 1, Ease.Linear, ends.Add);
        Assert.Equal([0.5f], ends);

        // Clean drops the animation towards 1 without calling its callback, so 1 is absent from
        // the list below.
        bar.Clean();
        bar.SceneObject.SetActive(false);
        bar.AnimateProgressTo(0.2f, 1, Ease.Linear, ends.Add);
        Assert.Equal([0.5f, 0.2f], ends);
        Assert.Equal(0.5f, bar.GetProgress(), 0.02);
    }
}
