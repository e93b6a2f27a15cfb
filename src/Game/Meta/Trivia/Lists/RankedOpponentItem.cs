using System.Globalization;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The base of the rows that also show a player's trophies, and how often they were challenged.</summary>
public abstract class RankedOpponentItem : OpponentItem
{
    [Authored]
    internal UiText _rankText = null!;

    [Authored]
    internal LocalizedTextPro _challengesPlayedText = null!;

    protected void SetupRank(int rank, int challengesPlayed)
    {
        _rankText.Text = rank.ToString(CultureInfo.InvariantCulture);
        _challengesPlayedText.FormatSetArgs(challengesPlayed);
        _challengesPlayedText.SceneObject.SetActive(challengesPlayed >= 1);
    }
}
