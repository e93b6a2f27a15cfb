/*
 * Checks that letters flip step by step to their targets, and that letters from another alphabet
 * get there as well.
 */
using Engine.Testing;
using Tilewind.Ui.Transitions;

namespace Tilewind.Tests.Ui.Transitions;

public class FlipTextViewTests
{
    [Theory]
    [InlineData("CAT", "DOG", "DNF")]
    [InlineData("CAT", "КОТ", "КОТ")]
    public void Letters_run_through_the_alphabet(string from, string to, string after13Steps)
    {
        using TestStage stage = new();
        FlipTextView view = stage.Wired<FlipTextView>(static made => (made._prefix, made._postfix) = ("", ""));
        view.Setup(from, to);
        Assert.Equal(from.PadRight(9), view._text.Text);

        // At 0.05 seconds a step, the extra half step keeps clear of a boundary: C has stopped at
        // D, and A is at N, one short of O.
        stage.Run(0.05 * 13.5);
        Assert.Equal(after13Steps[..2], view._text.Text[..2]);
        stage.Run(1);
        Assert.Equal(to.PadRight(9), view._text.Text);
    }
}
