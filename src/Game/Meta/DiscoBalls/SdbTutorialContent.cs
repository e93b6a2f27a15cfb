using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Puts the number of wins of a streak into a tutorial page, with a bar that is partly full as an example.</summary>
public class SdbTutorialContent : QzvComponent
{
    private const float DefaultFillAmount = 0.7f;

    [Authored]
    internal LocalizedTextPro _firstStepText = null!;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal float _fillAmount = DefaultFillAmount;

    public virtual void Setup(int totalWinsCount)
    {
        _firstStepText.FormatSetArgs(totalWinsCount);
        int wins = (int)MathF.Round(_fillAmount * totalWinsCount);
        _progressBar.SetProgress((float)wins / totalWinsCount);
        _progressText.Text = $"{wins}/{totalWinsCount}";
    }
}
