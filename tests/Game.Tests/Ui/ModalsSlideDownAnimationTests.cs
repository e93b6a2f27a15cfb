/*
 * Checks that hiding a modal calls its callback exactly once, whether the modal slides, stays in
 * place while hiding, or goes instantly.
 */
using Engine.Scene;
using Engine.Testing;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Ui;

public class ModalsSlideDownAnimationTests
{
    [Theory]
    [InlineData(true, false, 0.35)]
    [InlineData(false, false, 2.1)]
    [InlineData(true, true, 0)]
    public void A_hidden_modal_tells_it_once(bool slides, bool isInstant, double seconds)
    {
        using TestStage stage = new();
        SceneObject modal = new("Modal", stage.Canvas.Transform);
        ModalsSlideDownAnimation animation = modal.Add<ModalsSlideDownAnimation>(added =>
        {
            added._useSlideAnim = slides;
            added._instantHide = isInstant;
        });
        List<string> hidden = [];
        animation.Show();
        stage.Run(0.4);
        Assert.Equal(slides ? 300 : 0, modal.Transform.LocalPosition.Y);

        animation.Hide(() => hidden.Add("first"));
        // While a hide is under way, a second one must be dropped along with its callback. The
        // instant case skips this, because its first hide is expected to be over after zero
        // seconds.
        if (!isInstant)
            animation.Hide(() => hidden.Add("second"));

        stage.Run(seconds);
        Assert.Equal(["first"], hidden);
        stage.Run(5);
        Assert.Equal(["first"], hidden);
    }
}
