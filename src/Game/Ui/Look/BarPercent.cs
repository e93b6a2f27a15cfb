/*
 * Polls the bar late in each frame and rewrites the label only when the whole percentage changes.
 */
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Look;

/// <summary>Writes on a bar how far it is.</summary>
public sealed class BarPercent : Component
{
    [Authored]
    internal ProgressBar _bar = null!;

    [Authored]
    internal UiText _label = null!;

    private int _shown = -1;

    protected override void OnLateFrame()
    {
        // The cast cuts off decimals, so the small addition lifts 28.999998 to 29.
        int percent = (int)((_bar.GetProgress() * 100) + 0.01f);
        if (percent == _shown)
            return;

        _shown = percent;
        _label.Text = $"{percent}%";
    }
}
