using Tilewind.Meta.DiscoBalls;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Intro;

/// <summary>Also puts the number of wins into the page's second step.</summary>
public sealed class ChallengeTriviaTutorialContent : SdbTutorialContent
{
    [Authored]
    internal LocalizedTextPro _descriptionText = null!;

    public override void Setup(int totalWinsCount)
    {
        base.Setup(totalWinsCount);
        _descriptionText.FormatSetArgs(totalWinsCount);
    }
}
